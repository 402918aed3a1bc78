/*
 * Shows the outcome of one roll: the winner, the prize, and the points of everybody who took part.
 * All of it is filled in by preData, which takes the first entry as the winner and looks up marks
 * and prize by the type of the present scene. The frame goes away by itself after six seconds, or
 * at once when the scene is left.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { escapeMarkup, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { closesAfter } from "@/widgets/kit/closesAfter";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, colors, hint, rowPlate, spacing, star } from "@/widgets/theme";
import type { RollEntry } from "@/world/map/protocol";
import { luckyRolls, markAt } from "./luckyRolls";

const STAYS_SECONDS = 6;

const luckySkin = skin("LuckyRewarcdItem", () => {
  const pointTxt = bodyText({ flex: 1 });
  const bestImg = star({ width: 24, height: 24 });
  return { root: rowPlate(pointTxt, bestImg), parts: { pointTxt, bestImg } };
});

/** What somebody has rolled. The best roll has a star. */
class LuckyRewarcdItem extends BaseItemRenderer<RollEntry, PartsOf<typeof luckySkin>> {
  constructor() {
    super(luckySkin);
  }

  protected override dataChanged({ name, point, uid }: RollEntry): void {
    const { pointTxt, bestImg } = this.parts;
    pointTxt.textColor = uid === App.playerVo.uid ? colors.link : colors.text;
    // The text is rich, so markup in a player's name is escaped and shows as plain characters.
    pointTxt.richText = Language.getString("luck11", escapeMarkup(name), point);
    // The star goes by position and not by points, so the entries must arrive with the best roll
    // first.
    bestImg.visible = this.itemIndex === 0;
  }
}

const luckyRollSkin = skin("LuckyRollFrame", () => {
  const winnerTxt = bodyText({ textAlign: "center" });
  const descLab = caption({ textAlign: "center" });
  const prizeStrip = rewardStrip();
  const rollList = list({ renderer: LuckyRewarcdItem, gap: spacing.xs });
  const closeTxt = hint({ textAlign: "center" });
  const frameGroup = popGroup(
    "lucky_roll_title",
    descLab,
    prizeStrip,
    winnerTxt,
    scroller({ maxHeight: 380 }, rollList),
    closeTxt,
  );
  return { root: frameGroup, parts: { frameGroup, winnerTxt, descLab, prizeStrip, rollList, closeTxt } };
});

/** What everybody has rolled for a boss's treasure. */
export class LuckyRollFrame extends BasePopFrame<PartsOf<typeof luckyRollSkin>> {
  constructor() {
    super("LuckyRollFrame", luckyRollSkin);
  }

  override preData(rolls: readonly RollEntry[]): void {
    // With an empty list the winner is undefined. The name is then an empty text and no mark is
    // shown.
    const [winner] = rolls;
    const key = winner?.uid === App.playerVo.uid ? "lucky_roll_won" : "lucky_roll_lost";
    this.parts.winnerTxt.richText = Language.getString(key, escapeMarkup(winner?.name ?? ""));
    // The list gets an array of its own, as the caller's is read-only here.
    this.parts.rollList.items = [...rolls];
    // A scene type without an entry leaves both undefined. The marks then fall back to an empty
    // list.
    const { marks, prize } = luckyRolls.find(App.scene.sceneType) ?? {};
    this.showPrize(previewGoods(prize?.()));
    this.showLuckStep(marks?.() ?? [], winner?.luck);
  }

  /** During a fight there may be several rolls, each of which gives way by itself. */
  protected override initData(): void {
    this.own(closesAfter(STAYS_SECONDS, this.parts.closeTxt, () => this.__closeBtnHandler()));
  }

  private showPrize(goods: readonly GoodsAmount[]): void {
    const { prizeStrip } = this.parts;
    prizeStrip.goods = goods;
    // Without goods the strip is hidden altogether.
    prizeStrip.visible = goods.length > 0;
  }

  /** Says at which of the boss's marks, counted from 1, this roll was. */
  private showLuckStep(marks: readonly number[], luck: number | undefined): void {
    // The luck counts from 1 while markAt is given one less, so a luck of 3 asks for 2. Both 0 and
    // undefined mean that there is no mark to name, and markAt is not called.
    const mark = luck ? markAt(marks, luck - 1) : undefined;
    const { descLab } = this.parts;
    // The test is against undefined and not for truth, so a mark of 0 would still be shown.
    descLab.visible = mark !== undefined;
    descLab.richText = mark === undefined ? "" : Language.getString("campaign69_1", mark);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
  }
}
