import { readFileSync } from "node:fs";
import type { Plugin } from "vite";

/**
 * Modules of the renderer that it links in itself and that the engine never reaches.
 * Together they are 8 % of the script to the first screen.
 */
const UNUSED = [
  // What it fetches for its own events, and for work without a page
  "environment-browser/browserExt",
  "environment-webworker/webworkerExt",
  // Drawing without WebGL
  "filters/CanvasFilterSystem",
  "scene/graphics/canvas/CanvasGraphicsContextSystem",
  "scene/graphics/canvas/CanvasGraphicsPipe",
  "scene/sprite-nine-slice/canvas/CanvasNineSliceSpritePipe",
  "scene/sprite-tiling/canvas/CanvasTilingSpritePipe",
  // The engine loads its own resources, and none is a video or an SVG
  "spritesheet/spritesheetAsset",
  "rendering/renderers/shared/texture/sources/VideoSource",
  "scene/graphics/shared/svg/SVGParser",
  "scene/graphics/shared/svg/parseSVGPath",
  // Reading pictures back
  "rendering/renderers/shared/extract/ExtractSystem",
  "rendering/renderers/shared/extract/GenerateTextureSystem",
];

/** Registers as no kind of extension, and says what is wrong if it is ever called. */
const blank = (name: string) => `
  export function ${name}() { throw new Error("${name} is left out of the build by trimRenderer"); }
  ${name}.extension = { type: [] };
`;

const exportsOf = (file: string) =>
  readFileSync(file, "utf8")
    .match(/^export \{ (.+) \};$/m)?.[1]
    ?.split(", ") ?? [];

/** Leaves the unused modules out of a build. */
export const trimRenderer: Plugin = {
  name: "trim-renderer",
  apply: "build",
  enforce: "pre",
  load: {
    filter: { id: new RegExp(`/pixi\\.js/lib/(${UNUSED.join("|")})\\.mjs$`) },
    handler: (file) => exportsOf(file).map(blank).join(""),
  },
};
