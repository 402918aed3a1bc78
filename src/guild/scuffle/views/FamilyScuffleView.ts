/*
 * Lays out the scuffle's tab and keeps its countdown, counts and enter button in step with App.fs.
 * The skin builds the parts once, initData binds the taps and events, and updateView redraws
 * whatever depends on the time, the guild or the player's record. Entering only sends a request to
 * the server.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, image, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { isMember } from "@/guild/model/isMember";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { howTo } from "@/widgets/kit/howTo";
import { caption, glassPanel, ONE_LINE, page, sectionHeading, smallButton, spacing } from "@/widgets/theme";
import { HelpType } from "@/widgets/tips/HelpType";
import { ARENA_BOSSES } from "../arena";
import { FamilyScuffleMsgProxy } from "../FamilyScuffleMsgProxy";
import { ScuffleOp } from "../protocol";
import { SHOWN_REWARDS } from "../rules";

const PORTRAIT = { main: 104, guardian: 72 };

const scuffleSkin = skin("FamilyScuffleView", () => {
  const helpBtn = smallButton("lxw_help");
  const rankBtn = smallButton("lxw_ranks");
  const timeTxt = countdown(undefined, { ...ONE_LINE, size: 22 });
  const countTxt = caption({ textAlign: "center" });
  const enterBtn = effectButton("lxw15", { alignSelf: "center" });
  const itemGroup = rewardStrip();
  // Relies on the main boss standing first in ARENA_BOSSES; the rest are taken as guardians.
  const [lord, ...guardians] = ARENA_BOSSES.map(({ head, isMain }) => {
    const size = isMain ? PORTRAIT.main : PORTRAIT.guardian;
    return image(IconManager.getBossHeadIconById(head), { width: size, height: size });
  });
  // Puts the lord in the middle with two guardians on either side: 1, 2, lord, 3, 4.
  const portraits = [...guardians.slice(0, 2), ...(lord ? [lord] : []), ...guardians.slice(2)];
  return {
    root: page(
      { gap: spacing.md },
      row({ gap: spacing.sm }, rankBtn, spacer(), helpBtn),
      row({ justify: "center", gap: spacing.sm }, ...portraits),
      glassPanel({ gap: spacing.sm }, timeTxt, countTxt, enterBtn),
      column({ gap: spacing.sm }, sectionHeading("public107"), itemGroup),
      scroller({ flex: 1 }, howTo("guild_scuffle")),
    ),
    parts: { helpBtn, rankBtn, timeTxt, countTxt, enterBtn, itemGroup },
  };
});

/** The way to the scuffle: when the next one is, its ranks, and entering. */
export class FamilyScuffleView extends BaseUI<PartsOf<typeof scuffleSkin>> {
  constructor() {
    super("FamilyScuffleView", scuffleSkin);
  }

  protected override initData(): void {
    const { helpBtn, rankBtn, enterBtn, itemGroup, timeTxt } = this.parts;
    itemGroup.goods = previewGoods(SHOWN_REWARDS);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", HelpType.FAMILY_SCUFFLE));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.FAMILY_SCUFFLE]));
    bindRanksDot(rankBtn, RankType.FAMILY_SCUFFLE);
    this.onTap(enterBtn, this.__enterHandler);
    // When the countdown runs out, the view asks for the times anew, which moves it from waiting
    // to open or back.
    timeTxt.on("complete", this.updateView, this);
    this.refreshOn([GEvent.FAMILY_SCUFFLE_TIME, GEvent.FAMILY_INFO], this.updateView);
    // Draws the first state at once, without waiting for an event.
    this.updateView();
  }

  private updateView(): void {
    const { timeTxt, countTxt, enterBtn } = this.parts;
    // The seconds run to the closing while the scuffle is open, and otherwise to the next opening.
    const [isOpen, seconds] = App.fs.getFamilyScuffleTimes();
    const { cjc, ckc } = App.fs.fSMapInfo;
    timeTxt.textKey = isOpen ? "lxw27" : "lxw26";
    // The label wants a moment and not a duration, so the seconds are added to the server's clock:
    // 1800 left at second 5000 ends at 6800.
    timeTxt.endSecond = App.clock.serverSecond + seconds;
    countTxt.richText = Language.getString(App.family.isJoin ? "fs_counts" : "fs_no_guild", cjc, ckc);
    // The button depends on the opening alone, so a player without a guild sees it too, but
    // without the effect.
    enterBtn.set({ visible: isOpen, effVisible: App.family.isJoin });
  }

  /**
   * Since the button also shows to players without a guild, membership is tested here, and then
   * whether the scene may be switched; if either fails, no request goes out.
   */
  private __enterHandler(): void {
    if (isMember() && App.scene.isCanSwitc()) FamilyScuffleMsgProxy.requestFamilyScuffle(ScuffleOp.Enter);
  }
}
