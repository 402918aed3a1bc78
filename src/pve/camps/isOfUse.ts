import { App } from "@/core/App";
import { canLevelUp } from "@/core/player/rules";
import type { ResourceTab } from "./protocol";

/** Whether the player needs what a camp yields, which of experience is so until the top level. */
export const isOfUse = ({ name }: ResourceTab): boolean => name !== "exp" || canLevelUp(App.playerVo.grade);
