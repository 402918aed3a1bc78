import { StaticData } from "@/core/config/StaticData";
import { IconManager } from "@/core/resources/IconManager";
import { type Group, type GroupProps, group } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";

/** A point in a layout round which a skeletal ornament plays without end. */
export function skeletonAt(name: string, props: GroupProps): Group {
  const ornament = new BonesDisplay(IconManager.getBonesFigure(name)).set({ includeInLayout: false });
  return group({ width: 0, height: 0, touchChildren: false, ...props }, ornament);
}

/** The turning seal behind the figure of a growth screen. */
export const frameBone = (props: GroupProps): Group => skeletonAt(StaticData.FRAME_BONE, props);
