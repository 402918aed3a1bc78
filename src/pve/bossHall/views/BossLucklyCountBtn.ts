/*
 * Shows the remaining lucky victories beside a bobbing mark and opens the card page on a tap.
 * Events for the count and for the cards lead to one `updateView`, which reads the state afresh,
 * so nothing is stored here. `initData` calls it once for the first display.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { SoundIds } from "@/core/sound/SoundIds";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, image, type PartsOf, row, skin, Tween } from "@/engine";
import { CardSwitch, LUCKY_CARD } from "@/shop/cards/protocol";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { caption, colors, spacing } from "@/widgets/theme";

const MARK = { width: 34, height: 34 };
/**
 * A full cycle lasts a second: 500 ms up by 5 pixels and 500 ms back.
 */
const BOB = { pixels: 5, ms: 500 };

const luckyCountSkin = skin("BossLucklyCountBtn", () => {
  const markImg = image("boss_json.boss_luck_png", MARK);
  // Only the image is moved. The group around it keeps its size and place, so the row does not
  // shift with the bobbing.
  const markGroup = group(MARK, markImg);
  const countTxt = caption({ wordWrap: false, textColor: colors.textGold });
  return {
    root: row({ gap: spacing.xs, align: "center", height: MARK.height }, markGroup, countTxt),
    parts: { markGroup, markImg, countTxt },
  };
});

/** How many victories will still be lucky today. A leaf invites whoever lacks the card that brings more of them. */
export class BossLucklyCountBtn extends BaseUI<PartsOf<typeof luckyCountSkin>> {
  constructor() {
    super("BossLucklyCountBtn", luckyCountSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => SwitchHelps.openPriCard2(LUCKY_CARD - 1));
    actAsButton(this, { sound: SoundIds.click_3 });
    this.refreshOn([GEvent.BOSS_LUCKY_COUNT, GEvent.PRIVILEGE_CARD_UPDATE], this.updateView);
  }

  protected override initData(): void {
    // The looping motion starts only if the player's settings allow tweens; the mark itself
    // appears either way.
    if (App.gamesetting.tweenPlay) {
      Tween.get(this.parts.markImg, { loop: true }).to({ y: -BOB.pixels }, BOB.ms).to({ y: 0 }, BOB.ms);
    }
    this.updateView();
  }

  private updateView(): void {
    const hasCard = App.pc.getActvieStatus(LUCKY_CARD);
    const count = App.pc.getRemainLuckyCount();
    const isOffered = isopen(CardSwitch.All, false) && App.pc.isWithinReach(LUCKY_CARD);
    // Without an offer the whole view ignores touches, so the tap handler set in `initEvent` needs
    // no check of its own.
    this.touchEnabled = this.touchChildren = isOffered;
    this.parts.markGroup.visible = !hasCard && isOffered;
    // With the card, a count of 0 is still shown; without it, the text disappears once nothing is
    // left.
    this.parts.countTxt.set({ visible: hasCard || count > 0, text: Language.getString("pc_5", count) });
  }
}
