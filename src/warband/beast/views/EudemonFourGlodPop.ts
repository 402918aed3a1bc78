/*
 * Lets the player look through the skins of the beast, and lets the captain light their stars, put
 * one on or take it off. The selected row of the list is the one source of what is shown:
 * `showSkin` greets it, and `updateView` draws it from the band's data. `seenStars` remembers the
 * star last drawn for each skin, by which a new star is celebrated and a lapsed one noticed.
 * Requests leave from `raise` and `wear`, and the drawing follows with the beast's next data.
 */
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { inPercent } from "@/core/utils/shares";
import { group, list, type PartsOf, row, skin } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { popGroup } from "@/widgets/frame/PopGroup";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { LiquidOrb } from "@/widgets/progress/LiquidOrb";
import { caption, footer, heading, primaryButton, RED_DOT, secondaryButton, spacing, starRow } from "@/widgets/theme";
import { AvatarChatView2 } from "@/world/avatar/plates/AvatarChatView2";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { BandOp } from "../../model/protocol";
import { SKIN_POINT, skinDays, skinRows, starCost } from "../rules";
import { EudemonPreviewItem } from "./EudemonPreviewItem";
import { EudemonSkinItem } from "./EudemonSkinItem";
import { EudemonSkinStarPop } from "./EudemonSkinStarPop";

/**
 * The places in the star row. Whether a skin can rise further is judged by `maxgrade` of its row,
 * not by this number.
 */
const STARS = 5;
const FULL = 100;

const skinPopSkin = skin("EudemonFourGlodPop", () => {
  const skins = list({ renderer: EudemonSkinItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const figure = cardFigure();
  const bubbleTxt = new AvatarChatView2().set({ x: 170, y: 0, includeInLayout: false });
  const nameTxt = heading();
  const stars = starRow({ maximum: STARS });
  const attrs = list({ renderer: EudemonPreviewItem, gap: 4 });
  const orb = new LiquidOrb().set({ touchThrough: false });
  const pointsTxt = caption();
  const daysTxt = caption({ textAlign: "center" });
  const starBtn = primaryButton("band_skin_star");
  const illBtn = secondaryButton("band_skin_wear");
  const unequipBtn = secondaryButton("band_skin_off");
  const frameGroup = popGroup(
    "band_beast_skin",
    row({ justify: "center" }, skins),
    group({ alignSelf: "center" }, figure, bubbleTxt),
    row({ gap: spacing.md, justify: "center" }, nameTxt, stars),
    attrs,
    row({ gap: spacing.sm, justify: "center" }, orb, smallIcon({ goodsTid: SKIN_POINT }), pointsTxt),
    daysTxt,
    footer(starBtn, illBtn, unequipBtn),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      skins,
      figure,
      bubbleTxt,
      nameTxt,
      stars,
      attrs,
      orb,
      pointsTxt,
      daysTxt,
      starBtn,
      illBtn,
      unequipBtn,
    },
  };
});

/** The skins of the four gods. Each star strengthens one and lets it stay some days longer. */
export class EudemonFourGlodPop extends BasePopFrame<PartsOf<typeof skinPopSkin>> {
  /**
   * Keyed by `sonType`. A skin that has not been looked at in this window has no entry, which is
   * different from star 0.
   */
  private readonly seenStars = new Map<number, number>();
  private readonly guard = new TapGuard();

  constructor() {
    super("EudemonFourGlodPop", skinPopSkin);
  }

  protected override initEvent(): void {
    const { skins, orb, starBtn, illBtn, unequipBtn } = this.parts;
    this.addEnginEvent(skins, "change", this.showSkin);
    // The orb and the button do the same thing, and a tap without a selected skin does nothing.
    for (const way of [orb, starBtn]) this.onTap(way, () => this.shown && this.raise(this.shown));
    actAsButton(orb);
    this.onTap(illBtn, () => this.wear(this.shown?.sonType ?? 0));
    // 0 stands for no skin, so taking one off is the same request as wearing one.
    this.onTap(unequipBtn, () => this.wear(0));
    this.refreshOn([GEvent.BT_EUDEMON_INFO], this.updateView);
    this.refreshOn([QVEvent.HEARTBEAT], this.followTerm);
  }

  protected override initData(): void {
    // Hidden skins are left out before the first is selected, so index 0 is the first that can be
    // shown. `showSkin` is then called directly and the first drawing need not wait for a change
    // event.
    this.parts.skins.items = skinRows().filter(({ hide }) => !hide);
    this.parts.skins.selectedIndex = 0;
    this.showSkin();
  }

  /** Each of the four gods has a word for whoever looks at it. */
  private showSkin(): void {
    // The number is joined to `eudemon_pao2`, so skin 3 reads `eudemon_pao23`.
    this.parts.bubbleTxt.setContent(Language.getString(`eudemon_pao2${this.shown?.sonType ?? 1}`));
    this.updateView();
  }

  private get shown(): UpgradeTemp | undefined {
    return this.parts.skins.selectedItem;
  }

  private updateView(): void {
    const { shown } = this;
    if (!shown) return;
    const { figure, nameTxt, stars, attrs, illBtn, unequipBtn, daysTxt } = this.parts;
    const { sonType, name = "" } = shown;
    const star = App.bt.getEudemonSkinStar(sonType);
    const seen = this.seenStars.get(sonType);
    // The first look at a skin only records its star. After that a rise, say from 2 to 3, opens
    // the window for the new star, while a fall from 3 to 0 is drawn without one.
    if (seen !== undefined && star > seen) App.ui.popup(null, EudemonSkinStarPop, null, shown, star);
    this.seenStars.set(sonType, star);
    const isWorn = App.bt.getEudemonUseSkinSontype() === sonType;
    figure.show({ look: { part: "b" } }, shown);
    nameTxt.text = name;
    stars.value = star;
    attrs.items = App.bt.getEudemonAttrDataList(sonType, star);
    daysTxt.text = Language.getString("band_skin_days", skinDays(shown));
    // At most one of the two buttons shows, and neither does for a skin without a star.
    illBtn.visible = star > 0 && !isWorn;
    unequipBtn.visible = star > 0 && isWorn;
    this.showPoints(shown, star);
  }

  /** A skin's time may run out while the player looks on. */
  private followTerm(): void {
    const skin = this.shown?.sonType ?? 0;
    // `updateView` records the star it draws, so a lapse causes one redrawing and not one on each
    // heartbeat. Without a selection `updateView` returns at once.
    if (this.seenStars.get(skin) !== App.bt.getEudemonSkinStar(skin)) this.updateView();
  }

  private showPoints(shown: UpgradeTemp, star: number): void {
    const { orb, pointsTxt, starBtn, daysTxt } = this.parts;
    const isTop = star >= shown.maxgrade;
    const { sic: points = 0 } = App.bt.btEudemonDataInfo;
    const needed = starCost(shown);
    // With 45 points towards a cost of 60 the orb stands at 75; 90 points would give 150 and are
    // held at 100.
    orb.progress = isTop ? FULL : Math.min(FULL, Math.floor(inPercent(points, needed)));
    pointsTxt.richText = isTop
      ? Language.getString("public014")
      : Language.getString("public022", StringUtil.formatNumber_10(points), StringUtil.formatNumber_10(needed));
    daysTxt.visible = starBtn.visible = !isTop;
    // Others than the captain get no dot even with enough points, because `raise` would turn them
    // away.
    starBtn.icon = !isTop && points >= needed && App.bt.isCaptain ? RED_DOT : "";
  }

  /**
   * The captain is asked about after the points, so any member can learn how many are missing. The
   * test for the top star is needed although the button is hidden then, since the orb can still be
   * tapped.
   */
  private raise(shown: UpgradeTemp): void {
    const missing = starCost(shown) - (App.bt.btEudemonDataInfo.sic ?? 0);
    if (App.bt.getEudemonSkinStar(shown.sonType) >= shown.maxgrade) showTip("public091");
    else if (missing > 0) OutputAlert.show(SKIN_POINT, missing);
    else if (!App.bt.isCaptain) showTip("bt29");
    else if (this.guard.accept()) BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.RaiseSkin, shown.sonType);
  }

  /**
   * Both putting on and taking off pass through here, so the captain's right is tested in one
   * place.
   */
  private wear(sonType: number): void {
    if (App.bt.isCaptain) BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.WearSkin, sonType);
    else showTip("bt29");
  }
}
