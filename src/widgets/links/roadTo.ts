import { type JumpId, TaskHelp } from "@/core/links/TaskHelp";
import type { Claim } from "../kit/ClaimButton";

/** The way to what a reward asks for, or what opens it. */
export const roadTo = (link: JumpId): Pick<Claim, "go" | "reason"> => ({
  go: () => TaskHelp.skip(link),
  reason: TaskHelp.whyClosed(link),
});
