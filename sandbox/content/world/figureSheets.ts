import { PathConst } from "@/core/resources/PathConst";
import type { PartKey } from "@/world/avatar/AvatarConsts";
import { type PartEffect, type SheetTraits, sheetKey } from "@/world/avatar/sheets/format";
import { type Picture, picture } from "../art/picture";
import type { Markup } from "../art/svg";
import type { AnimationRecipe } from "../build/defineContent";
import { at } from "./inking";

export type Sheets = Record<string, AnimationRecipe>;

/** The room around a figure's feet. Empty margins are trimmed off, but cost time in the build. */
export interface Canvas {
  side: number;
  above: number;
  below: number;
}

export interface SheetPlan<Pose> {
  model: string;
  part: PartKey;
  action: string;
  direction: number;
  canvas: Canvas;
  /** A pose that comes twice is drawn and stored once. */
  poses: readonly Pose[];
  draw(pose: Pose): Markup;
  scale?: number;
  heady?: number;
  seat?: number;
  loops?: boolean;
  /** What the model can show off on a screen. */
  otherAction?: string;
  /** What it plays as a screen presents it. */
  effect?: PartEffect;
}

/** How much larger a player's figure is on screens than on the map. */
const SCREEN_SCALE = 2.2;
const RESOLUTION = 1.5;

export function onCanvas({ side, above, below }: Canvas, scale: number, drawing: Markup): Picture {
  const [half, top] = [Math.round(side * scale), Math.round(above * scale)];
  return picture(2 * half, top + Math.round(below * scale), () => at({ x: half, y: top, scale }, drawing));
}

export function mapSheet<Pose>(plan: SheetPlan<Pose>): Sheets {
  return sheet(PathConst.PATH_AVATAR, plan);
}

export function screenSheet<Pose>(plan: SheetPlan<Pose>): Sheets {
  return sheet(PathConst.PATH_FIGURE, { scale: SCREEN_SCALE, ...plan });
}

export function joinSheets(...sheets: Sheets[]): Sheets {
  return Object.assign({}, ...sheets);
}

function sheet<Pose>(folder: string, plan: SheetPlan<Pose>): Sheets {
  const { model, part, action, direction, canvas, poses, scale = 1, heady, seat, loops, otherAction, effect } = plan;
  const drawn = new Map([...new Set(poses)].map((pose) => [pose, onCanvas(canvas, scale, () => plan.draw(pose))]));
  const data: SheetTraits = {
    footy: Math.round(canvas.above * scale),
    heady: heady && Math.round(heady * scale),
    loops,
    otherAction,
    effect,
    seat: seat && Math.round(seat * scale),
  };
  const frames = poses.flatMap((pose) => drawn.get(pose) ?? []);
  return {
    [sheetKey(folder, model, part, action, direction)]: { frames, data, resolution: RESOLUTION, busy: true },
  };
}

/** Shows each pose for two frames. */
export function slowly<Pose>(poses: readonly Pose[]): Pose[] {
  return poses.flatMap((pose) => [pose, pose]);
}
