export { Armature } from "./Armature";
export type { ArmatureData, SkeletonData } from "./format";
export { SkeletonPlayer } from "./SkeletonPlayer";
