const colorsWithNames = [
  { color: "#1584fc", name: "Denim Blue" },
  { color: "#57bec7", name: "Turtle Green" },
  { color: "#f8c233", name: "Mustard" },
  { color: "#e94149", name: "Scarlet" },
  { color: "#f79dd0", name: "Flamingo" },
  { color: "#67b868", name: "Fern" },
  { color: "#5ccff5", name: "Ice Blue" },
  { color: "#7850fc", name: "Bluebonnet" },
  { color: "#e9579e", name: "Lollipop Purple" },
] as const;

/** The colours that a space can have. */
export const ProjectColors = {
  projectColors: colorsWithNames.map(({ color }): string => color),
  projectColorsWithNames: colorsWithNames,
  /** Which colour was the last to be picked at random. */
  prevProjectColorIndex: -1,
};

/** In which conversations are shown, and spaces that are not known. */
export const CONVERSATION_COLOR = "#bf8ac0";

export const getProjectColors = () => ProjectColors.projectColors;
export const getProjectColorsWithNames = () => ProjectColors.projectColorsWithNames;

/** A colour for a new space, never the same one twice in a row. */
export function getRandomProjectColor(): string {
  const last = colorsWithNames.length - 1;
  let index = Math.floor(Math.random() * colorsWithNames.length);
  if (index === ProjectColors.prevProjectColorIndex) index += index === last ? -1 : 1;
  ProjectColors.prevProjectColorIndex = index;
  return (colorsWithNames[index] ?? colorsWithNames[0]).color;
}
