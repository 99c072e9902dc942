import type { Data } from "../../Data";
import type { Files } from "../../Files";
import { idOf } from "../ids";
import { drawLandscape, drawPortrait } from "./drawPicture";

/** Colours of background, skin and hair. Users who are not listed have no avatar. */
const portraitColors: Readonly<Record<string, Parameters<typeof drawPortrait>>> = {
  mia: [
    [214, 163, 115],
    [244, 214, 188],
    [222, 178, 92],
  ],
  ben: [
    [92, 142, 130],
    [122, 82, 58],
    [38, 28, 24],
  ],
  lena: [
    [196, 138, 162],
    [238, 204, 178],
    [120, 62, 40],
  ],
  tom: [
    [104, 126, 164],
    [232, 196, 168],
    [178, 92, 48],
  ],
};

export function addPortraits(data: Data, files: Files, address: string) {
  for (const [name, colors] of Object.entries(portraitColors)) {
    const avatarUrl = storeImage(files, address, `${name}.png`, drawPortrait(...colors));
    data.update("user", idOf(name), { avatarUrl });
  }
}

/** Adds an image that a user has uploaded, and returns its id. */
export function addPicture(
  data: Data,
  files: Files,
  address: string,
  { name, by, at }: { name: string; by: string; at: number },
): string {
  const content = drawLandscape(data.filter("file", {}).length);
  const { id } = data.insert("file", {
    id: idOf(name),
    organizationId: idOf("bikes"),
    userId: idOf(by),
    url: storeImage(files, address, `${idOf(name)}.png`, content),
    name,
    contentType: "image/png",
    size: content.length,
    width: 720,
    height: 480,
    createdAt: at,
    status: "exists",
  });
  return id;
}

function storeImage(files: Files, address: string, name: string, content: Buffer): string {
  files.put(name, { type: "image/png", content });
  return `${address}/files/${name}`;
}
