import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { escapeMarkup, list, type PartsOf, scroller, skin } from "@/engine";
import type { RollEntry } from "@/pve/campaign/protocol";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, rowPlate, spacing } from "@/widgets/theme";

const luckySkin = skin("LuckyRewarcdItem", () => {
  const pointTxt = bodyText({ flex: 1 });
  return { root: rowPlate(pointTxt), parts: { pointTxt } };
});

class LuckyRewarcdItem extends BaseItemRenderer<RollEntry, PartsOf<typeof luckySkin>> {
  constructor() {
    super(luckySkin);
  }

  protected override dataChanged({ name, point }: RollEntry): void {
    this.parts.pointTxt.richText = Language.getString("luck11", escapeMarkup(name), point);
  }
}

const luckyRollSkin = skin("LuckyRollFrame", () => {
  const winnerTxt = bodyText({ textAlign: "center" });
  const rollList = list({ renderer: LuckyRewarcdItem, gap: spacing.xs });
  const frameGroup = popGroup("lucky_roll_title", winnerTxt, scroller({ maxHeight: 380 }, rollList));
  return { root: frameGroup, parts: { frameGroup, winnerTxt, rollList } };
});

/** What everybody has rolled for a boss's treasure. */
export class LuckyRollFrame extends BasePopFrame<PartsOf<typeof luckyRollSkin>> {
  constructor() {
    super("LuckyRollFrame", luckyRollSkin);
  }

  override preData(rolls: readonly RollEntry[]): void {
    const [winner] = rolls;
    const key = winner?.uid === App.playerVo.uid ? "lucky_roll_won" : "lucky_roll_lost";
    this.parts.winnerTxt.richText = Language.getString(key, escapeMarkup(winner?.name ?? ""));
    this.parts.rollList.items = [...rolls];
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
  }
}
