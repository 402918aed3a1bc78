import { type ActionData, type BoneData, DEFAULT_ARMATURE, type Key, type SlotData } from "@/engine/skeleton/format";
import type { SkeletonRecipe } from "../build/defineContent";
import type { Box, Picture } from "./picture";

/** A bone and the picture on it. Without a picture it is a joint that only carries others. */
export interface Limb<Name extends string>
  extends Omit<BoneData, "name" | "parent">,
    Omit<SlotData, "name" | "bone" | "frame"> {
  parent?: Name;
  picture?: Picture;
}

type Tracks = NonNullable<ActionData["bones"]>[string] & { alpha?: Key[] };

export interface Move<Name extends string> extends Pick<ActionData, "duration" | "events"> {
  tracks: Partial<Record<Name, Tracks>>;
}

/**
 * A skeletal model from limbs, listed back to front, and the moves that they make.
 *
 * ```ts
 * rig([-40, -40, 80, 80], { arrow: { picture: arrow } }, { s: { duration: 900, tracks: { arrow: { y: swing(900, 8) } } } })
 * ```
 */
export function rig<Name extends string>(
  [x, y, width, height]: Box,
  limbs: Record<Name, Limb<NoInfer<Name>>>,
  moves: Record<string, Move<NoInfer<Name>>>,
): SkeletonRecipe {
  const entries = Object.entries<Limb<Name>>(limbs);
  const depth = (limb: Limb<Name>): number => (limb.parent ? depth(limbs[limb.parent]) + 1 : 0);
  const bones = entries
    .toSorted(([, first], [, second]) => depth(first) - depth(second))
    .map(([name, { picture, pivot, alpha, blend, ...bone }]) => ({ name, ...bone }));
  const slots = entries
    .filter(([, limb]) => limb.picture)
    .map(([name, { pivot, alpha, blend }]) => ({ name, bone: name, frame: name, pivot, alpha, blend }));
  const actions = Object.fromEntries(Object.entries(moves).map(([name, move]) => [name, toAction(move)]));
  return {
    skeleton: { armatures: { [DEFAULT_ARMATURE]: { bounds: { x, y, width, height }, bones, slots, actions } } },
    frames: Object.fromEntries(entries.flatMap(([name, { picture }]) => (picture ? [[name, picture]] : []))),
  };
}

function toAction({ tracks, ...timing }: Move<string>): ActionData {
  const bones: ActionData["bones"] = {};
  const slots: ActionData["slots"] = {};
  for (const [name, { alpha, ...channels } = {}] of Object.entries(tracks)) {
    bones[name] = channels;
    if (alpha) slots[name] = { alpha };
  }
  return { ...timing, bones, slots };
}

/** Eases through values spread evenly over the duration. */
export function through(duration: number, ...values: number[]): Key[] {
  return values.map((value, index) => [(duration * index) / (values.length - 1), value, "inOut"]);
}

/** To and fro around a middle value, ending where it began, so that it loops. */
export function swing(duration: number, reach: number, middle = 0, times = 1): Key[] {
  const turns = Array.from({ length: 2 * times + 1 }, (_, index) => middle + (index % 2 ? reach : -reach));
  return through(duration, ...turns);
}

/** Turns at an even pace. */
export function spin(duration: number, degrees = 360): Key[] {
  return [
    [0, 0],
    [duration, degrees],
  ];
}
