import { readFileSync } from "node:fs";
import type { Plugin } from "vite";

/**
 * Modules of the renderer that it links in itself and that the engine never reaches. Without them, and what is omitted
 * below, the script to the first screen is a seventh smaller.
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
  "rendering/renderers/gpu/shader/GpuProgram",
  "rendering/renderers/gl/GlUboSystem",
  // The engine loads and uploads its own resources, and none is a video or an SVG
  "spritesheet/spritesheetAsset",
  "rendering/renderers/shared/texture/utils/textureFrom",
  "rendering/renderers/gl/texture/uploaders/glUploadCompressedTextureResource",
  "rendering/renderers/shared/texture/sources/VideoSource",
  "scene/graphics/shared/svg/SVGParser",
  "scene/graphics/shared/svg/parseSVGPath",
  // Outlines that `Shape` does not offer
  "scene/graphics/shared/buildCommands/buildAdaptiveBezier",
  "scene/graphics/shared/buildCommands/buildArcTo",
  "scene/graphics/shared/buildCommands/buildArcToSvg",
  "scene/graphics/shared/buildCommands/buildPixelLine",
  "scene/graphics/shared/buildCommands/buildTriangle",
  "scene/graphics/shared/path/roundShape",
  // Reading pictures back
  "rendering/renderers/shared/extract/ExtractSystem",
  "rendering/renderers/shared/extract/GenerateTextureSystem",
  // Its greeting, hooks for others' drawing, and the old names of its clean-up
  "rendering/renderers/shared/startup/HelloSystem",
  "scene/container/CustomRenderPipe",
  "rendering/renderers/shared/texture/RenderableGCSystem",
  "rendering/renderers/shared/texture/TextureGCSystem",
];

/** Statements that only waste room, and the modules that nothing else needs go with them. */
const OMITTED: [statement: RegExp, replacement: string][] = [
  // Each shader is written twice, for WebGL and for WebGPU.
  [/(?<!function )\b(GpuProgram\.from|compileHighShaderGpuProgram)\(\{.*?^ *\}\)/gms, "undefined"],
  // The engine gives every colour as a number.
  [/^extend\(\[namesPlugin\]\);/m, ""],
  [/\bcolord\(value\)/, "{ isValid: () => false }"],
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
  transform: {
    filter: { id: /\/pixi\.js\/lib\//, code: OMITTED.map(([statement]) => statement) },
    handler: (code) => OMITTED.reduce((rest, [statement, replacement]) => rest.replace(statement, replacement), code),
  },
};
