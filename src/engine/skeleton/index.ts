export { Armature } from "./Armature";
export { type ArmatureData, type SkeletonData, STAND_ACTION } from "./format";
export { SkeletonPlayer } from "./SkeletonPlayer";
