/*
 * Draws the band's beast with its bonuses, food and furnace, and sends the request that raises its
 * grade. `updateView` draws what depends on grade and worn skin, while `showTimes` redraws the
 * countdowns on each heartbeat and calls `updateView` when the worn skin has changed. The two
 * share `spokenAs`, the skin last drawn. Taps change nothing on the screen by themselves: `raise`
 * sends a request, and the view follows once the beast's data is reported as updated.
 */
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import { inPercent } from "@/core/utils/shares";
import { CENTER, column, group, list, type PartsOf, row, skin, spacer } from "@/engine";
import { slotRows } from "@/items/refining/rules";
import { RefiningItem } from "@/items/refining/views/RefiningItem";
import { RefiningSpeedPop } from "@/items/refining/views/RefiningSpeedPop";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { slideFromSide } from "@/widgets/effects/slideFromSide";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { LiquidOrb } from "@/widgets/progress/LiquidOrb";
import {
  caption,
  clock,
  helpButton,
  outlinedText,
  page,
  panel,
  redDot,
  roundButton,
  sectionHeading,
  smallButton,
  spacing,
} from "@/widgets/theme";
import { AvatarChatView2 } from "@/world/avatar/plates/AvatarChatView2";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { BandOp } from "../../model/protocol";
import { beastFurnace } from "../BeastFurnace";
import { beastArt } from "../beastArt";
import { beastChecks, canRaiseBeast, canRaiseSkin } from "../redPoints";
import { BEAST_EXP, beastRow, getBattleTeamEudemonUpExp, skinRow } from "../rules";
import { EudemonFourGlodPop } from "./EudemonFourGlodPop";
import { EudemonPreviewItem } from "./EudemonPreviewItem";
import { EudemonSkillTips } from "./EudemonSkillTips";

/**
 * After any of these the dots of the skin button and the target button are checked again. The dot
 * on the food orb is not bound to them; `showFood` sets it.
 */
const EVENTS = [
  GEvent.BT_EUDEMON_INFO,
  GEvent.MY_BT_INFO_UPDATE,
  GEvent.GOODS_UPDATE,
  GEvent.GOODPACKAGE_UPDATE,
  GEvent.POINT_CHANGE,
];

const beastSkin = skin("BattleTeamEudemonView", () => {
  const figure = cardFigure({ horizontalCenter: 0, top: 30 });
  const stage = stepView({ horizontalCenter: 0, top: 0 });
  const bubbleTxt = new AvatarChatView2().set({ x: 238, y: 50, includeInLayout: false });
  const skillBtn = roundButton(beastArt("skill"), "band_beast_skill");
  const skinBtn = roundButton(beastArt("card_0"), "band_beast_skin");
  const skinGlow = loopingEffect(CENTER);
  const nameTxt = outlinedText({ horizontalCenter: 0, bottom: 0, wordWrap: false, size: 22, bold: true });
  const targetBtn = roundButton(beastArt("target"), "band_beast_target");
  const descBtn = helpButton();
  const skinTxt = caption({ width: 110, textAlign: "center" });
  const orb = new LiquidOrb();
  const ballDot = redDot({ right: 0, top: 0 });
  const ball = group({ touchThrough: false }, orb, ballDot);
  const expLab = caption();
  const exp = row({ gap: 2, justify: "center" }, smallIcon({ goodsTid: BEAST_EXP }), expLab);
  const leftGroup = column(
    { left: 0, top: 0, gap: spacing.sm, align: "center" },
    skillBtn,
    group(skinGlow, skinBtn),
    skinTxt,
  );
  const rightGroup = column({ right: 0, top: 0, gap: spacing.sm, align: "center" }, targetBtn, descBtn);
  const ballGroup = column({ right: 0, bottom: 0, gap: 2, align: "center" }, ball, exp);
  const view = group({ height: 360 }, figure, stage, nameTxt, bubbleTxt, leftGroup, rightGroup, ballGroup);
  const attrs = list({ renderer: EudemonPreviewItem, gap: 4 });
  const speedTxt = caption({ flex: 1, textAlign: "left" });
  // The button takes no touches of its own, because the whole of `speedGroup` carries the tap and
  // opens the speed-up window.
  const speedBtn = smallButton("explore27", { touchEnabled: false });
  // Hidden from the start; `showTimes` reveals it while the furnace has a current slot.
  const speedGroup = row({ visible: false, gap: spacing.xs, touchThrough: false }, clock(), speedTxt, speedBtn);
  // The index of a slot row serves as the slot's number in the furnace. The count is fixed when
  // the skin is built.
  const slots = slotRows(beastFurnace.slots).map((_row, index) => new RefiningItem(beastFurnace, index));
  const furnace = row({ gap: spacing.sm, justify: "center" }, ...slots);
  const root = page(
    { gap: spacing.md },
    view,
    panel(attrs),
    speedGroup,
    sectionHeading("band_furnace"),
    furnace,
    spacer(),
  );
  return {
    root,
    parts: {
      figure,
      stage,
      nameTxt,
      bubbleTxt,
      skillBtn,
      skinBtn,
      skinGlow,
      skinTxt,
      targetBtn,
      descBtn,
      orb,
      ballDot,
      ball,
      expLab,
      attrs,
      speedTxt,
      speedGroup,
      leftGroup,
      rightGroup,
      ballGroup,
    },
  };
});

/** The beast that guards the band: any member feeds it, and all gain by it. */
export class BattleTeamEudemonView extends BaseUI<PartsOf<typeof beastSkin>> {
  /** The skin in which the beast has spoken. */
  private spokenAs: number | undefined;
  /**
   * Asked last in `raise`, so a tap that ends in a tip or in the notice of missing food does not
   * use it.
   */
  private readonly guard = new TapGuard();

  constructor() {
    super("BattleTeamEudemonView", beastSkin);
  }

  protected override initEvent(): void {
    const { figure, skillBtn, skinBtn, targetBtn, descBtn, ball, speedGroup } = this.parts;
    this.onTap(figure, () => {
      figure.showOff();
      this.speak();
    });
    this.onTap(skillBtn, () => App.ui.popup(null, EudemonSkillTips, null));
    this.onTap(skinBtn, () => App.ui.popup(null, EudemonFourGlodPop, null));
    this.onTap(targetBtn, () => App.ui.open("BattleTeamEudemonTargetFrame"));
    this.onTap(descBtn, () => App.ui.showPopup("HelpDescFrame", "BAND_BEAST"));
    this.onTap(ball, this.raise);
    this.onTap(speedGroup, () => App.ui.popup(null, RefiningSpeedPop, null, beastFurnace));
    actAsButton(ball);
    actAsButton(speedGroup);
    bindRedPoint(skinBtn, canRaiseSkin, EVENTS);
    const { checkGradeGetRedOfEudemon, checkModelTargetRedOfEudemon } = beastChecks;
    // One dot speaks for both tabs of the frame that this button opens, so either check is enough
    // to light it.
    bindRedPoint(targetBtn, () => checkGradeGetRedOfEudemon() || checkModelTargetRedOfEudemon(), EVENTS);
    this.refreshOn([GEvent.BT_EUDEMON_INFO, GEvent.GOODS_UPDATE], this.updateView);
    this.refreshOn([GEvent.BT_EUDEMON_REFINING, QVEvent.HEARTBEAT], this.showTimes);
  }

  /**
   * `updateView` goes first because it fills `spokenAs`. With the order reversed, `showTimes`
   * would find it undefined and run `updateView` itself, drawing the view twice.
   */
  protected override initData(): void {
    this.updateView();
    this.showTimes();
    if (App.gamesetting.tweenPlay) this.enter();
  }

  private enter(): void {
    const { figure, leftGroup, rightGroup, ballGroup } = this.parts;
    TweenPlugin.showBtmToTopTween(figure);
    slideFromSide(leftGroup, "left", 0);
    slideFromSide(rightGroup, "right", 0);
    slideFromSide(ballGroup, "right", 1);
  }

  private updateView(): void {
    const { figure, stage, nameTxt, skinBtn, skinGlow, attrs } = this.parts;
    const { grade = 0 } = App.bt.btEudemonDataInfo;
    stage.updateStep(grade);
    const worn = App.bt.getEudemonUseSkinSontype();
    // A worn number without a skin row falls back to the beast's own row, which then gives both
    // the figure and the name.
    const look = skinRow(worn) ?? beastRow();
    figure.show({ look: { part: "b" } }, look);
    nameTxt.text = look?.name ?? "";
    // Worn 0 gives `card_0`, the picture that the button was built with.
    skinBtn.parts.picture.source = beastArt(`card_${worn}`);
    skinGlow.fineKey = EffectData.CK_JINKA;
    // `spokenAs` begins undefined, so the first drawing always speaks. Later ones speak only for a
    // changed skin; without this test each change of goods would set the bubble again.
    if (worn !== this.spokenAs) this.speak();
    this.spokenAs = worn;
    attrs.items = App.bt.getEudemonBaseAttrDataList(grade);
    this.showFood(grade);
  }

  private speak(): void {
    const worn = App.bt.getEudemonUseSkinSontype();
    // Worn 0 is read as 1 here, so the beast's own look and skin 1 share the text `eudemon_pao1`.
    this.parts.bubbleTxt.setContent(Language.getString(`eudemon_pao${worn || 1}`));
  }

  /** What is held of the food may well be more than the next grade takes. */
  private showFood(grade: number): void {
    const { orb, ballDot, expLab } = this.parts;
    const beast = beastRow();
    if (!beast) return;
    // Set before the return for the top grade, so that a dot lit earlier is brought up to date
    // there too.
    ballDot.visible = canRaiseBeast();
    if (grade >= beast.maxgrade) {
      orb.progress = 100;
      expLab.text = Language.getString("public014");
      return;
    }
    const owned = App.goods.getCountByTId(BEAST_EXP);
    // The cost is asked for the grade to be reached, not the present one. With `p1` 100 and `p2`
    // 20, a beast of grade 3 needs 100 + 3 * 20 = 160 for grade 4, and one of grade 0 needs 100.
    const needed = getBattleTeamEudemonUpExp(grade + 1, beast);
    // Rounding down keeps a share of 99.9 at 99, so the orb does not look full while food is still
    // lacking.
    orb.progress = Math.floor(inPercent(owned, needed));
    expLab.text = Language.getString(
      "public022",
      StringUtil.formatNumber_10(owned),
      StringUtil.formatNumber_10(needed),
    );
  }

  private showTimes(): void {
    const { skinTxt, speedGroup, speedTxt } = this.parts;
    // A skin's time may run out while the player looks on.
    if (App.bt.getEudemonUseSkinSontype() !== this.spokenAs) this.updateView();
    const now = App.clock.serverSecond;
    // Without an entry in `ext` for the worn number the end counts as 0, which lies before the
    // present second, and the text is emptied.
    const end = App.bt.btEudemonDataInfo.ext?.[App.bt.getEudemonUseSkinSontype()]?.e ?? 0;
    skinTxt.text = end > now ? DateUtil.formatDateBySec5_3(end - now) : "";
    const refining = beastFurnace.currentSlot;
    speedGroup.visible = Boolean(refining);
    // `t` is the second at which the slot ends, on the same server clock as `now`; the device's
    // own clock plays no part.
    if (refining) speedTxt.text = DateUtil.formatDateBySec5_3(refining.t - now);
  }

  /**
   * The order of the checks decides the answer: the top grade is tested before the food, since no
   * further grade has a price. The grade is not raised here, only asked for.
   */
  private raise(): void {
    const beast = beastRow();
    const { grade = 0 } = App.bt.btEudemonDataInfo;
    if (!beast) return;
    if (grade >= beast.maxgrade) {
      showTip("public091");
      return;
    }
    // If grade 4 takes 160 and 150 are held, 10 are missing, and that number goes to the notice.
    // Zero or less means that there is enough.
    const missing = getBattleTeamEudemonUpExp(grade + 1, beast) - App.goods.getCountByTId(BEAST_EXP);
    if (missing > 0) OutputAlert.show(BEAST_EXP, missing);
    else if (this.guard.accept()) BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.RaiseBeast);
  }
}
