/*
 * Lets the player pick one of three kinds of trial boss, shows its looks, rewards and terms, and
 * sends the request to wake it. The chosen button is the one place where the selection is kept:
 * the kind accessor translates between it and a TrialKind, and the drawing, the red point and the
 * tap handler all read it there. A change of kind, of goods, of the counts or of the VIP data
 * leads to updateView, which ends in showTerms. The preview window reuses all this and empties the
 * hooks for terms and dots.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { withoutEnding } from "@/core/conditions/conditionTexts";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { Alert } from "@/core/ui/Alert";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, type PartsOf, row, skin, ToggleButtonGroup } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { smallIcon } from "@/widgets/items/SmallIcon";
import {
  colors,
  hint,
  insetPanel,
  ONE_LINE,
  pedestal,
  primaryButton,
  sectionHeading,
  spacing,
  subTabButton,
  title,
  valueText,
} from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { FamilyBossMsgProxy } from "../FamilyBossMsgProxy";
import { TrialOp } from "../protocol";
import { JADE_CLICK, TRIAL_EVENTS, trialsChecks } from "../redPoints";
import { awakeCost, campOfKind, fighterShare, kindRow, ownShare, TrialKind } from "../trialBosses";

/** The kinds as their buttons follow one another. */
const KINDS: readonly number[] = [TrialKind.Token, TrialKind.Vip, TrialKind.Jade];
/**
 * Milliseconds between the request to wake a boss and the question that follows it.
 */
const REFRESH_MS = 200;
/** The mightiest carries a ring of fire, and its name stands clear of that. */
const STAGE = 292;

const awakeSkin = skin("FamilyTrialAwakePop", () => {
  // These buttons are matched to KINDS by index, so both lists must keep the same order and
  // length.
  const kindBtns = [subTabButton("demon31"), subTabButton("demon32"), subTabButton("demon33")];
  // Without a size of its own, the group serves as the point around which the figure or the bones
  // are placed.
  const modelGroup = group({ horizontalCenter: 0, bottom: 42, width: 0, height: 0, scaleX: 0.85, scaleY: 0.85 });
  const nameTxt = title({ horizontalCenter: 0, top: 0, ...ONE_LINE });
  const halo = new BonesDisplay(IconManager.getBonesByName(BonesData.BG_EFF));
  halo.play("lan");
  const stage = group(
    { height: STAGE },
    group({ horizontalCenter: 0, bottom: 120, width: 0, height: 0, scaleX: 0.36, scaleY: 0.36 }, halo),
    pedestal({ horizontalCenter: 0, bottom: 8 }),
    modelGroup,
    nameTxt,
  );
  const ownRewards = rewardStrip({ size: 56 });
  const fighterRewards = rewardStrip({ size: 56 });
  const costIcon = smallIcon();
  const costTxt = valueText(ONE_LINE);
  const costGroup = row({ justify: "center", gap: 4 }, costIcon, costTxt);
  const freeTxt = hint("", { textAlign: "center" });
  const awakeBtn = primaryButton("southrelic20", { alignSelf: "center" });
  const frameGroup = popGroup(
    "southrelic20",
    row({ justify: "center", gap: spacing.sm }, ...kindBtns),
    stage,
    insetPanel(sectionHeading("guild_trial_owner"), ownRewards),
    insetPanel(sectionHeading("familyboss66"), fighterRewards),
    costGroup,
    freeTxt,
    awakeBtn,
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      kindBtns,
      modelGroup,
      nameTxt,
      ownRewards,
      fighterRewards,
      costIcon,
      costTxt,
      costGroup,
      freeTxt,
      awakeBtn,
    },
  };
});

/** Wakes the player's own trial boss, of one of three kinds. */
export class FamilyTrialAwakePop extends BasePopFrame<PartsOf<typeof awakeSkin>> {
  private readonly kinds = new ToggleButtonGroup(this.parts.kindBtns);
  private readonly figure = this.parts.modelGroup.addChild(new FigureView());
  private readonly bones = this.parts.modelGroup.addChild(new BonesDisplay());

  constructor(id = "FamilyTrialAwakePop") {
    super(id, awakeSkin);
  }

  /**
   * With no button chosen the index is negative and is raised to 0, so the answer falls back to
   * the first kind, Token.
   */
  protected get kind(): number {
    return KINDS[Math.max(0, this.kinds.selectedIndex)] ?? TrialKind.Token;
  }

  /**
   * A kind that is not in KINDS gives -1 from indexOf and selects the first button too.
   */
  protected set kind(kind: number) {
    this.kinds.selectedIndex = Math.max(0, KINDS.indexOf(kind));
  }

  protected override initEvent(): void {
    this.kinds.on("change", this.updateView, this);
    this.own(() => this.kinds.dispose());
    // A new day frees the kinds that have been woken, and a VIP grade may come with the window open.
    this.refreshOn([GEvent.GOODS_UPDATE, GEvent.FAMILYTRAIL_COUNTINFO, GEvent.VIP_INFO_UPDATE], this.updateView);
    this.onTap(this.parts.awakeBtn, this.__awakeHandler);
    this.bindDots();
  }

  protected override initData(): void {
    this.kind = TrialKind.Token;
  }

  /** Hook: the preview has none. */
  protected bindDots(): void {
    const { kindBtns, awakeBtn } = this.parts;
    const { checkFTrialAwakeRPByType } = trialsChecks;
    for (const [index, kind] of KINDS.entries()) {
      const button = kindBtns[index];
      if (button) bindRedPoint(button, () => checkFTrialAwakeRPByType(kind), TRIAL_EVENTS);
    }
    // This dot depends on the chosen kind, which none of the TRIAL_EVENTS need announce, so the
    // returned function is also run on every change of the buttons.
    const showDot = bindRedPoint(awakeBtn, () => checkFTrialAwakeRPByType(this.kind), TRIAL_EVENTS);
    this.kinds.on("change", showDot, this);
  }

  protected updateView(): void {
    const { kind } = this;
    const { nameTxt, ownRewards, fighterRewards } = this.parts;
    const { name = "", avate = "", restype } = campOfKind(kind) ?? {};
    nameTxt.text = name;
    ownRewards.goods = ownShare(kind);
    fighterRewards.goods = fighterShare(kind);
    // A camp with a restype is drawn by the bones, one without by the figure. The bones' source is
    // emptied in the second case, or the former kind's animation would stay on the stage.
    this.figure.visible = !restype;
    this.bones.source = restype ? IconManager.getBonesByName(avate) : "";
    if (avate && !restype) this.figure.updatePart(avate);
    this.showTerms(kind);
  }

  /** What it takes, or why there is nothing to pay. */
  protected showTerms(kind: number): void {
    const { costIcon, costTxt, costGroup, freeTxt } = this.parts;
    // This row is the kind's configuration and hides the layout helper of the same name inside the
    // method.
    const row = kindRow(kind);
    const cost = awakeCost(row);
    const isUsed = Boolean(App.familyboss.trialInfo.mcc[kind]);
    const isVip = kind === TrialKind.Vip;
    // Having the Jade kind on show is enough to set its click flag; no tap on the wake button is
    // needed. The preview overrides this method and so leaves the flag alone.
    if (kind === TrialKind.Jade) App.funny.setClickFlag(JADE_CLICK);
    // The price and the free text exclude each other: the VIP kind is never shown with a price,
    // and a kind already woken shows why it is not to be had.
    costGroup.visible = !isVip && !isUsed;
    freeTxt.visible = isVip || isUsed;
    if (isUsed) freeTxt.text = Language.getString(isVip ? "familyboss55" : "familyboss54");
    else freeTxt.text = Language.getString("familyboss50", withoutEnding(PrivilegeHelp.getCondDescByTemp(row)));
    // The gain colour needs both an unused kind and a fulfilled condition.
    freeTxt.textColor = !isUsed && PrivilegeHelp.isReachByTemp(row) ? colors.gain : colors.warning;
    if (!cost) return;
    const held = App.goods.getCountByTId(cost.tid);
    costIcon.goodsTid = cost.tid;
    // Token shows the stock beside the price, so 2 held at a price of 1 reads 2/1, while the other
    // kinds show the price alone.
    costTxt.text = kind === TrialKind.Token ? `${held}/${cost.count}` : String(cost.count);
    costTxt.textColor = held >= cost.count ? colors.gain : colors.warning;
  }

  /**
   * The order of the tests decides which answer the player gets. A kind already woken is turned
   * down first, the VIP kind is then judged by its condition and not by goods, a shortage opens
   * the window for obtaining the goods, and Jade is spent after a confirmation.
   */
  private __awakeHandler(): void {
    const { kind } = this;
    const row = kindRow(kind);
    const cost = awakeCost(row);
    // Positive only when goods are lacking: a price of 5 with 3 held gives 2, with 7 held it gives
    // -2.
    const missing = cost ? cost.count - App.goods.getCountByTId(cost.tid) : 0;
    if (App.familyboss.trialInfo.mcc[kind]) {
      showTip(kind === TrialKind.Vip ? "familyboss55" : "familyboss54");
    } else if (kind === TrialKind.Vip) {
      if (PrivilegeHelp.isReachByTemp(row)) this.awake(kind);
      else {
        showTip("public170");
        SwitchHelps.openVip2(row?.condictionValue ?? 0);
      }
    } else if (cost && missing > 0) {
      OutputAlert.show(cost.tid, missing);
    } else if (kind === TrialKind.Jade) {
      // The callback keeps the kind read at the tap, so the question and the request concern the
      // same one.
      Alert.show(Language.getString("familyboss56", cost?.count ?? 0), { confirm: () => this.awake(kind) });
    } else if (cost) this.awake(kind);
  }

  /**
   * The later question is tied to App.familyboss and not to this window, because the window
   * disposes of itself in the last line.
   */
  private awake(kind: number): void {
    FamilyBossMsgProxy.sendFamilyTrail(TrialOp.Awake, kind);
    showTip("southrelic31");
    // It is sent although the pop-up is gone by then.
    ClockManager.setTimeout(() => FamilyBossMsgProxy.sendFamilyTrail(TrialOp.Ask), App.familyboss, REFRESH_MS);
    this.dispose();
  }
}

/** The kinds and what they give, only to look at. */
export class FamilyTrialPreviewPop extends FamilyTrialAwakePop {
  /**
   * Set by preData and read by initData, so preData has to run first, and not before the
   * constructor is done, or this initialiser would overwrite it.
   */
  private first: number = TrialKind.Token;

  constructor() {
    super("FamilyTrialPreviewPop");
    this.title = Language.getString("public107");
  }

  override preData(kind?: number): void {
    this.first = kind ?? TrialKind.Token;
  }

  /**
   * The base version is left out on purpose of the start value: it would select Token and lose the
   * kind handed over.
   */
  protected override initData(): void {
    const { awakeBtn, costGroup, freeTxt } = this.parts;
    awakeBtn.visible = costGroup.visible = freeTxt.visible = false;
    this.kind = this.first;
  }

  protected override bindDots(): void {}
  /**
   * The inherited method sets the visibility of the price and the free text, so without this empty
   * one the next updateView would bring them back.
   */
  protected override showTerms(): void {}
}
