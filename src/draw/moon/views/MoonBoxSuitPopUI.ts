import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, FILL, group, image, list, type PartsOf, rect, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  colors,
  footer,
  heading,
  highlightPlate,
  lock,
  ONE_LINE,
  primaryButton,
  rowPlate,
  spacing,
} from "@/widgets/theme";
import { CHAPTER_FONT } from "../chapterFont";
import { MoonBoxMsgProxy } from "../MoonBoxMsgProxy";
import { moonPicture } from "../moonArt";
import { SUITS, suitChapter, suitRewards } from "../rules";

const ICON = 72;
const REWARD = 43;

const isUnlocked = (suit: number) => App.mb.moonBox.p4?.includes(suit) ?? false;

const suitItemSkin = skin("MoonBoxSuitItem", () => {
  const suitImg = image({ width: ICON, height: ICON });
  const nameTxt = heading({ ...ONE_LINE, textAlign: "left" });
  const rewards = rewardStrip({ size: REWARD, justify: "start" });
  const lockNum = pictureNumber({ font: CHAPTER_FONT });
  const lockGroup = group(
    FILL,
    rect({ ...FILL, fillColor: colors.bar, alpha: 0.78 }),
    row({ ...FILL, gap: spacing.sm, justify: "center" }, lock({ width: 30, height: 30 }), lockNum),
  );
  const plate = rowPlate({ left: 0, right: 0 }, suitImg, column({ flex: 1, gap: spacing.xs }, nameTxt, rewards));
  const root = group(plate, lockGroup);
  return {
    root,
    parts: { suitImg, nameTxt, rewards, lockNum, lockGroup },
    states: { selected: [highlightPlate(plate)] },
  };
});

/** A suit with its prizes, or the chapter that unlocks it. */
class MoonBoxSuitItem extends BaseItemRenderer<number, PartsOf<typeof suitItemSkin>> {
  /** The chapter at which the server was last asked to unlock the suit. */
  private askedAt = 0;

  constructor() {
    super(suitItemSkin);
    this.refreshOn([GEvent.MOON_BOX_INFO, GEvent.CHAPTER_CHANGE]);
  }

  protected override dataChanged(suit: number): void {
    const { suitImg, nameTxt, rewards, lockNum, lockGroup } = this.parts;
    const { chapter } = App.playerVo;
    const isReached = chapter >= suitChapter(suit);
    suitImg.source = moonPicture(`suit_${suit}`);
    nameTxt.text = Language.getString(`mb_suit_${suit}`);
    rewards.goods = suitRewards(suit);
    lockNum.text = `d${suitChapter(suit)}g`;
    lockGroup.visible = !isUnlocked(suit) && !isReached;
    if (isUnlocked(suit) || !isReached || this.askedAt === chapter) return;
    this.askedAt = chapter;
    MoonBoxMsgProxy.unlockSuits();
  }
}

const suitPopSkin = skin("MoonBoxSuitPopUI", () => {
  const suitList = list({ renderer: MoonBoxSuitItem, gap: spacing.sm, requireSelection: true });
  const sureBtn = primaryButton("7");
  const frameGroup = popGroup("mb_9", { width: 510 }, suitList, footer(sureBtn));
  return { root: frameGroup, parts: { frameGroup, suitList, sureBtn } };
});

/** Chooses the suit whose prizes the moon box holds. */
export class MoonBoxSuitPopUI extends BasePopFrame<PartsOf<typeof suitPopSkin>> {
  constructor() {
    super("MoonBoxSuitPopUI", suitPopSkin);
  }

  protected override initEvent(): void {
    const { suitList, sureBtn } = this.parts;
    this.addEnginEvent(suitList, "changing", (event) => {
      const suit = SUITS[event.index] ?? 0;
      if (isUnlocked(suit)) return;
      event.preventDefault();
      if (App.mb.moonBox.p4?.length) showTip("cond8", suitChapter(suit));
    });
    this.onTap(sureBtn, this.choose);
  }

  protected override initData(): void {
    const { suitList } = this.parts;
    suitList.items = SUITS;
    suitList.selectedIndex = Math.max(0, SUITS.indexOf(App.mb.getSuitType()));
  }

  private choose(): void {
    const suit = SUITS[this.parts.suitList.selectedIndex];
    if (!suit || !isUnlocked(suit)) {
      showTip("mb_10");
    } else if (suit === App.mb.getSuitType()) {
      showTip("mb_14");
    } else {
      MoonBoxMsgProxy.chooseSuit(suit);
      showTip("mb_15");
      this.dispose();
    }
  }
}
