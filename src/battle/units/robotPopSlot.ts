import { Slot } from "@/core/features/Slot";
import type { BasePopAction, Speaker } from "../pops/BasePopAction";
import type { RobotVO } from "../records/RobotVO";

/** Lets the opponent of a mirror fight talk. */
export const robotPopSlot = new Slot<(avatar: Speaker, record: RobotVO) => BasePopAction>("talking robots");
