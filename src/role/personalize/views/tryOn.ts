import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { BaseHeadView } from "@/widgets/names/BaseHeadView";
import { PortraitPart } from "../protocol";

/** Draws the player's portrait with this head or frame in place of the one in use. */
export function tryOn(view: BaseHeadView, { masType, sonType }: UpgradeTemp): void {
  const { sex, currentFrame, currentHead } = App.playerVo;
  if (masType === PortraitPart.Head) view.setData(sex, currentFrame, sonType);
  else view.setData(sex, sonType, currentHead);
}
