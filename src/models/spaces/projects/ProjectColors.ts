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

export const ProjectColors = {
  projectColors: colorsWithNames.map(({ color }): string => color),
  projectColorsWithNames: colorsWithNames,
  /** Index of the last color that `getRandomProjectColor` has returned. */
  prevProjectColorIndex: -1,
};

/** Color of all conversations, and of spaces that are not loaded. */
export const CONVERSATION_COLOR = "#bf8ac0";

export const getProjectColors = () => ProjectColors.projectColors;
export const getProjectColorsWithNames = () => ProjectColors.projectColorsWithNames;

/** Returns a random color for a new space, but never the same color twice in a row. */
export function getRandomProjectColor(): string {
  const last = colorsWithNames.length - 1;
  let index = Math.floor(Math.random() * colorsWithNames.length);
  if (index === ProjectColors.prevProjectColorIndex) index += index === last ? -1 : 1;
  ProjectColors.prevProjectColorIndex = index;
  return (colorsWithNames[index] ?? colorsWithNames[0]).color;
}
