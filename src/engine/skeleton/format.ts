/**
 * A skeletal model is a folder of three files: the skeleton below, a sheet description whose frames are its
 * pictures, and that sheet's image. Pure: the content build imports it.
 */
export const SKELETON_FILES = { skeleton: "skeleton.json", atlas: "texture.json", image: "texture.webp" } as const;

/** The armature that the game plays; every model has it. */
export const DEFAULT_ARMATURE = "armature";

/** The action that plays when none is named, if the model has it; else its first does. */
export const STAND_ACTION = "s";

export interface SkeletonData {
  armatures: Record<string, ArmatureData>;
}

/** Lengths are design pixels, angles degrees clockwise, times milliseconds. */
export interface ArmatureData {
  /** The box that gives the model its size and takes touches, around the model's origin. */
  bounds: { x: number; y: number; width: number; height: number };
  /** Parents come before their children. */
  bones: BoneData[];
  /** Back to front. */
  slots: SlotData[];
  actions: Record<string, ActionData>;
}

/** A bone's rest pose, relative to its parent (or to the origin). */
export interface BoneData {
  name: string;
  parent?: string;
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
}

/** A picture carried by a bone. */
export interface SlotData {
  name: string;
  bone: string;
  /** A frame of the model's sheet. */
  frame: string;
  /** The point of the picture that sits on the bone, as fractions of its size; the centre when absent. */
  pivot?: [x: number, y: number];
  alpha?: number;
  blend?: "add";
}

/** Offsets and rotation are added to the rest pose; scales multiply it. */
type BoneChannel = "x" | "y" | "rotation" | "scaleX" | "scaleY";

export interface ActionData {
  duration: number;
  bones?: Record<string, Partial<Record<BoneChannel, Key[]>>>;
  /** A keyed alpha replaces the slot's own. */
  slots?: Record<string, { alpha: Key[] }>;
  /** Named moments that the game may wait for. */
  events?: [time: number, name: string][];
}

/** Keys are in order of time. The curve leads from this key to the next, and is "linear" when absent. */
export type Key = [time: number, value: number, curve?: Curve];

export type Curve = "linear" | "in" | "out" | "inOut" | "step";
