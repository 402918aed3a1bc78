/*
 * Draws one row of the zodiac list and sends its two requests, to activate a sign and to raise it.
 * Taps change no grade here: they send a request, and the row is redrawn when the update event
 * arrives. What was last drawn is kept, the grade to tell whether a sign has grown and the
 * strength to count up from. Because a row can be given another sign, the strength is stored along
 * with the son type it belongs to.
 */
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { column, FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { GodsPlaneMsgProxy } from "@/pve/godsPlane/GodsPlaneMsgProxy";
import { ZodiacOp } from "@/pve/godsPlane/protocol";
import { UnveilSeal } from "@/pve/godsPlane/views/UnveilSeal";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { iconView } from "@/widgets/items/BaseIconView";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { costLine } from "@/widgets/kit/CostLine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { FightViewRollingPlugin } from "@/widgets/numbers/FightViewRollingPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  caption,
  colors,
  heading,
  redDot,
  rowPlate,
  smallPrimaryButton,
  spacing,
  stamp,
  valueText,
} from "@/widgets/theme";
import { activateVerdict, isSingleTarget, signPower, upgradeCost, upgradeVerdict } from "../rules";
import { zodiacArt } from "../zodiacArt";
import { ZodiacActSkillTips } from "./ZodiacActSkillTips";
import { ZodiacSkillTips } from "./ZodiacSkillTips";

const SIGN_SIZE = 84;
const SKILL_SIZE = 42;

const itemSkin = skin("ZodiacItem", () => {
  const signImg = iconView(FILL);
  const seal = new UnveilSeal().set(FILL);
  const kindImg = image({ right: -4, bottom: -2 });
  const redImg = redDot();
  // Groups the picture with its seal, kind mark and red dot, so that one tap handler serves them
  // all.
  const signGroup = group({ width: SIGN_SIZE, height: SIGN_SIZE, touchThrough: false }, signImg, seal, kindImg, redImg);
  const nameTxt = heading();
  const powerTxt = valueText();
  const condTxt = caption();
  const actBtn = iconView({ width: SKILL_SIZE, height: SKILL_SIZE });
  const skillBtn = iconView({ width: SKILL_SIZE, height: SKILL_SIZE });
  const skills = row({ gap: spacing.sm }, actBtn, skillBtn, powerTxt);
  const cost = costLine();
  const upBtn = smallPrimaryButton("public008");
  const maxImg = stamp("public014", "jade");
  // Holds both endings of a row: cost and button while the sign can grow, the stamp once it is at
  // the top.
  const costGroup = column({ align: "center" }, cost, upBtn, maxImg);
  const words = column({ flex: 1, gap: spacing.xs }, nameTxt, condTxt, skills);
  const root = rowPlate({ gap: spacing.md }, signGroup, words, costGroup);
  const parts = {
    signImg,
    seal,
    kindImg,
    redImg,
    signGroup,
    nameTxt,
    powerTxt,
    condTxt,
    actBtn,
    skillBtn,
    skills,
    cost,
  };
  return { root, parts: { ...parts, upBtn, maxImg, costGroup } };
});

/** A sign of the zodiac: locked until Athena's favour reaches it, then woken by a tap and raised grade by grade. */
export class ZodiacItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof itemSkin>> {
  /**
   * Taken by a tap on the upgrade button and released when the grade is seen to rise.
   */
  private readonly guard = new TapGuard();
  /** As last drawn: 0 for a sign that was shut. Unknown before the first time. */
  private shownGrade: number | undefined;
  private readonly rolling = new FightViewRollingPlugin();
  /**
   * Gives the rolling plugin something to update: each step of the count is written as the
   * localised strength text.
   */
  private readonly figure = {
    update: (power: number) => {
      this.parts.powerTxt.text = Language.getString("zodiac_power", power);
    },
  };
  /** The strength that shows, or that the figure is counting up to, and whose it is. */
  private shownPower = { sonType: 0, power: 0 };

  constructor() {
    super(itemSkin);
  }

  /**
   * Worked out anew at each reading, so a tap is judged by the goods held at that moment rather
   * than at the last draw.
   */
  private get verdict() {
    return upgradeVerdict(App.godsplane, this.data, (tid) => App.goods.getCountByTId(tid));
  }

  protected override initEvent(): void {
    const { signGroup, actBtn, skillBtn, upBtn } = this.parts;
    this.own(() => this.rolling.dispose());
    this.onTap(signGroup, this.__signHandler);
    this.onTap(actBtn, () => this.data && App.ui.popup("ZodiacFrame", ZodiacActSkillTips, null, this.data));
    this.onTap(skillBtn, () => this.data && App.ui.popup("ZodiacFrame", ZodiacSkillTips, null, this.data));
    this.onTap(upBtn, this.__upgradeHandler);
    // The zodiac update has its own handler because it must compare grades before and after. The
    // other events only change what is affordable or allowed, so a plain redraw will do.
    this.refreshOn([GEvent.ZODIAC_UPDATE], this.__updateHandler);
    this.refreshOn([GEvent.ATHENAFAVORINFO, ...HELD_COUNT_EVENTS]);
  }

  protected override dataChanged(sign: UpgradeTemp): void {
    const { signImg, seal, kindImg, redImg, nameTxt, condTxt, actBtn, skillBtn, skills } = this.parts;
    const grade = App.godsplane.getZodiacGrade(sign.sonType);
    const isOpen = grade > 0;
    const verdict = activateVerdict(App.godsplane, sign);
    // Stored on every draw, also when the row passes to another sign, so that a later update
    // compares grades of the same sign.
    this.shownGrade = grade;
    signImg.source = zodiacArt.sign(sign.sonType);
    kindImg.source = isSingleTarget(sign) ? zodiacArt.single : zodiacArt.area;
    nameTxt.text = isOpen ? Language.getString("zodiac_name", sign.name ?? "", grade) : (sign.name ?? "");
    condTxt.set({ visible: !isOpen, textColor: verdict.ok ? colors.gain : colors.warning });
    condTxt.text = verdict.ok ? Language.getString("zodiac_wakes") : Language.getString("athena_59", Number(sign.p1));
    skills.visible = isOpen;
    actBtn.source = zodiacArt.active(sign.sonType);
    skillBtn.source = zodiacArt.passive(sign.sonType);
    this.showPower(sign.sonType, signPower(sign, grade));
    this.showCost(sign, grade);
    redImg.visible = verdict.ok;
    // While the seal is breaking, its state and the mask on the picture are left alone, so a
    // redraw in the meantime does not cut the animation short.
    if (seal.isBreaking) return;
    // Open once the sign has a grade, ready when the favour suffices, locked otherwise. The
    // picture stays dark in both of the latter.
    seal.state = isOpen ? "open" : verdict.ok ? "ready" : "locked";
    if (isOpen) GlobalUtils.deleteMask(signImg);
    else GlobalUtils.setDarkMask(signImg);
  }

  /** The strength of a sign that has just grown counts up. */
  private showPower(sonType: number, power: number): void {
    // Counts up only within one sign that already had strength. From 300 to 390 on the same sign
    // rolls; from 0 to 300, or after a change of sign, the figure is set at once.
    const before = this.shownPower;
    const isSame = before.sonType === sonType;
    // A redraw with the same strength must not disturb a count that is still running.
    if (isSame && before.power === power) return;
    this.shownPower = { sonType, power };
    // Stops an earlier count before the new figure is written, or it would go on overwriting it.
    this.rolling.clear();
    if (isSame && before.power > 0) this.rolling.play(this.figure, before.power, power);
    else this.figure.update(power);
  }

  /**
   * Hidden altogether for a shut sign, which is woken by a tap on its picture and not by the
   * button. At the top grade no cost is worked out, as there is no next grade to pay for.
   */
  private showCost(sign: UpgradeTemp, grade: number): void {
    const { cost, upBtn, maxImg, costGroup } = this.parts;
    const atTop = grade >= sign.maxgrade;
    costGroup.visible = grade > 0;
    cost.set({ cost: atTop ? undefined : upgradeCost(App.godsplane, sign), visible: !atTop });
    upBtn.visible = !atTop;
    maxImg.visible = atTop;
    showRedPoint(upBtn, this.verdict.ok);
  }

  private __signHandler(): void {
    const { seal, signImg } = this.parts;
    const sign = this.data;
    if (!sign || seal.isBreaking || App.godsplane.checkZodiacOpen(sign.sonType)) return;
    const verdict = activateVerdict(App.godsplane, sign);
    // The request goes out from the seal's callback, not from the tap. Further taps are ignored
    // while the seal is breaking, so one breaking asks once.
    if (verdict.ok) seal.break(signImg, () => GodsPlaneMsgProxy.reqZodiacUpgrade(ZodiacOp.Activate, sign.sonType));
    else showTip(verdict.tip, ...verdict.args);
  }

  private __upgradeHandler(): void {
    const sign = this.data;
    // The guard comes last, so a row without a sign does not use it up.
    if (!sign || !this.guard.accept()) return;
    actOn(this.verdict, () => GodsPlaneMsgProxy.reqZodiacUpgrade(ZodiacOp.Upgrade, sign.sonType));
  }

  private __updateHandler(): void {
    // Read before the redraw, which overwrites it.
    const before = this.shownGrade;
    this.redraw();
    const grade = this.shownGrade ?? 0;
    // Nothing is celebrated for a row not drawn before or a grade that has not risen. From 0 to 1
    // plays the activation effect, from 3 to 4 the upgrade one.
    if (before === undefined || grade <= before) return;
    this.guard.release();
    SuccessTips.playEffect(before === 0 ? SuccessTips.jihuo : SuccessTips.shengji);
  }
}
