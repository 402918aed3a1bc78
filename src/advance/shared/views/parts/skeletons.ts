import { StaticData } from "@/core/config/StaticData";
import { IconManager } from "@/core/resources/IconManager";
import { Group, type GroupProps, group } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { builder } from "@/widgets/builder";
import { SILVER_QUALITY } from "../../advanceArt";

const SILVER_ACTION = "yinse";

/** A point in a layout round which a skeletal ornament plays without end. */
export function skeletonAt(name: string, props: GroupProps): Group {
  const ornament = new BonesDisplay(IconManager.getBonesFigure(name)).set({ includeInLayout: false });
  return group({ width: 0, height: 0, touchChildren: false, ...props }, ornament);
}

/** The turning seal behind the figure of a growth screen. */
export const frameBone = (props: GroupProps): Group => skeletonAt(StaticData.FRAME_BONE, props);

/** The same behind cards of any quality: the finest have a silver one. */
export class QualitySeal extends Group {
  private readonly ornament = this.addChild(new BonesDisplay().set({ includeInLayout: false }));

  constructor() {
    super();
    this.set({ width: 0, height: 0, touchChildren: false });
  }

  set quality(quality: number) {
    const isSilver = quality >= SILVER_QUALITY;
    const source = IconManager.getBonesFigure(isSilver ? StaticData.SKGM_YIN : StaticData.FRAME_BONE);
    if (source === this.ornament.source) return;
    this.ornament.source = source;
    this.ornament.play(isSilver ? SILVER_ACTION : undefined);
  }
}

export const qualitySeal = builder(QualitySeal);
