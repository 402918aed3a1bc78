import { Texture } from "../display/Texture";

const SIZE = 64;
const RESOLUTION = 2;
const MARGIN = 3;
const LINE_HEIGHT = 11;
/** The end of a name says the most, so the last five lines of ten characters are shown. */
const LABEL_LENGTH = 50;
const LINES = /.{1,10}/g;

const placeholders = new Map<string, Texture>();

/** A square that names the picture which should have been in its place. Without a name it is clear. */
export function placeholderTexture(name = ""): Texture {
  const texture = placeholders.get(name) ?? draw(name);
  placeholders.set(name, texture);
  return texture;
}

function draw(name: string): Texture {
  const context = globalThis.document?.createElement("canvas").getContext("2d");
  if (!context) return Texture.blank(SIZE, SIZE);

  context.canvas.width = context.canvas.height = SIZE * RESOLUTION;
  if (!name) return Texture.fromImage(context.canvas, RESOLUTION);
  context.scale(RESOLUTION, RESOLUTION);
  context.fillStyle = "#40204080";
  context.fillRect(0, 0, SIZE, SIZE);
  context.strokeStyle = "#ff50d0";
  context.strokeRect(0.5, 0.5, SIZE - 1, SIZE - 1);
  context.fillStyle = "#ffffff";
  context.font = "9px monospace";
  for (const [index, line] of (name.slice(-LABEL_LENGTH).match(LINES) ?? []).entries()) {
    context.fillText(line, MARGIN, MARGIN + (index + 1) * LINE_HEIGHT, SIZE - 2 * MARGIN);
  }
  return Texture.fromImage(context.canvas, RESOLUTION);
}
