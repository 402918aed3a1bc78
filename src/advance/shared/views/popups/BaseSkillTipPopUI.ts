import { App } from "@/core/App";
import { qualityColor, tipGround } from "@/core/goods/qualities";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { EffectData } from "@/widgets/effects/EffectData";
import type { Cost } from "@/widgets/kit/CostLine";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { qualityArt } from "@/widgets/theme";
import { type SkillKind, skillKindArt } from "../../advanceArt";
import type { Verdict } from "../../rules/Verdict";
import { actOn } from "../actOn";
import type { SkillDetail, SkillLevel } from "../parts/growthRows";
import { type SkillTipParts, skillTipSkin } from "./BaseSkillTipPopUI.skin";
import { RefreshingPop } from "./RefreshingPop";

const PREVIEW_INTERVAL_MS = 100;

type Block = [titleKey: string, richText: string];

export interface UpStep {
  labelKey: string;
  cost?: Cost;
  verdict: Verdict;
  send(): void;
}

/** What the tip of a skill, a talent or a part shows. */
export interface SkillTip {
  titleKey: string;
  icon: string;
  /** A sheet effect that loops over the icon. */
  iconEffect?: string;
  name: string;
  kind?: SkillKind;
  /** Colours the name and the ground behind it, and frames the icon. */
  quality?: number;
  /** A line under the name. */
  note?: string;
  /** The same in pictures, for a part of a set. */
  worth?: { stars?: number; power: number };
  /** Each puts its stamp beside the name. */
  learnt?: boolean;
  atTop?: boolean;
  inactive?: boolean;
  blocks: [first: Block, second?: Block];
  /** Figures under the first block. */
  details?: SkillDetail[];
  levels?: SkillLevel[];
  /** Lines of rich text on what works beside it. */
  passives?: string[];
  /** What they are about, where that is not other skills. */
  passivesKey?: string;
  /** How much of the next step has been fed or gathered; in figures, unless the bar has a label of its own. */
  progress?: { fed: number; need: number; label?: string };
  /** The next step, while there is one. */
  upStep?: UpStep;
  /** The effect that a button beside the name plays, to show what the skill looks like. */
  effect?: string;
}

/** The tip of something that is learnt and raised: its name, two blocks of text, and a cost with its button. */
export abstract class BaseSkillTipPopUI<Params extends unknown[]> extends RefreshingPop<SkillTipParts, Params> {
  private upStep: UpStep | undefined;
  private effect: string | undefined;
  /** The progress that it shows, by which it tells that something was fed. */
  private progress: SkillTip["progress"];

  constructor(id: string) {
    super(id, skillTipSkin);
  }

  protected abstract describe(...params: Params): SkillTip;

  protected override initEvent(): void {
    this.onTap(this.parts.playBtn, this.playEffect);
    this.onTap(this.parts.upStepBtn, () => this.upStep && this.__upStepHandler(this.upStep));
  }

  protected __upStepHandler({ verdict, send }: UpStep): void {
    actOn(verdict, send);
  }

  protected override updateView(...params: Params): void {
    const { parts } = this;
    const tip = this.describe(...params);
    const {
      titleKey,
      icon,
      name,
      quality,
      note = "",
      blocks,
      details = [],
      levels = [],
      passives = [],
      passivesKey = "advance_passives",
      upStep,
    } = tip;
    const [first, second] = blocks;
    this.title = Language.getString(titleKey);
    parts.skillIcon.source = icon;
    parts.iconEffect.key = tip.iconEffect;
    parts.kindImg.source = tip.kind ? skillKindArt(tip.kind) : null;
    parts.nameLab.richText = quality === undefined ? name : StringUtil.addColor(name, qualityColor(quality));
    parts.groundImg.source = quality === undefined ? null : tipGround(quality);
    parts.quaBg.set({ source: qualityArt(quality ?? 0), visible: quality !== undefined });
    parts.skillType.set({ richText: note, visible: note !== "" });
    this.showWorth(tip.worth);
    parts.hasImg.visible = tip.learnt ?? false;
    parts.activeImg.visible = tip.atTop ?? false;
    parts.inactiveImg.visible = tip.inactive ?? false;

    parts.titleLab1.text = Language.getString(first[0]);
    parts.attrLab1.richText = first[1];
    parts.attrGroup2.visible = second !== undefined;
    parts.titleLab2.text = second ? Language.getString(second[0]) : "";
    parts.attrLab2.richText = second?.[1] ?? "";
    parts.skillData.set({ items: details, visible: details.length > 0 });
    parts.levelGroup.visible = levels.length > 0;
    parts.levelList.items = levels;
    parts.passiveGroup.visible = passives.length > 0;
    parts.passiveTitle.text = Language.getString(passivesKey);
    parts.passiveList.items = passives;

    this.effect = tip.effect;
    parts.playBtn.visible = tip.effect !== undefined;
    parts.proBar.visible = tip.progress !== undefined;
    const { progress: before } = this;
    this.progress = tip.progress;
    if (before && (before.fed !== tip.progress?.fed || before.need !== tip.progress.need)) this.playFeeding();
    if (tip.progress) {
      const { fed, need, label = `${Language.getString("shikigami161")} ${fed}/${need}` } = tip.progress;
      parts.proBar.set({ labelFunction: () => label, maximum: need, value: fed });
    }

    this.upStep = upStep;
    parts.bottomGroup.visible = upStep !== undefined;
    if (!upStep) return;
    parts.costItem.set({ cost: upStep.cost, visible: upStep.cost !== undefined });
    parts.upStepBtn.label = Language.getString(upStep.labelKey);
    showRedPoint(parts.upStepBtn, upStep.verdict.ok);
  }

  /** More stars than the row holds are told in digits. */
  private showWorth(worth: SkillTip["worth"]): void {
    const { worthGroup, starView, starNum, capView } = this.parts;
    worthGroup.visible = worth !== undefined;
    if (!worth) return;
    const { stars = 0, power } = worth;
    const fits = stars <= starView.maxStar;
    starView.set({ visible: fits && worth.stars !== undefined, currStar: stars });
    starNum.visible = !fits;
    App.bitmapNum.getView(NumberFont.Stars, `${stars}x`, -1, starNum);
    App.bitmapNum.getView(NumberFont.Power, power, -1, capView);
  }

  private playFeeding(): void {
    const { quaBg } = this.parts;
    const ring = App.uiEffFactory.getBurst(EffectData.APERTURE_MC, quaBg.width / 2, quaBg.height / 2);
    quaBg.parent?.addChild(ring).set({ includeInLayout: false });
  }

  private playEffect(): void {
    if (!this.effect) return;
    const { frameGroup, playBtn } = this.parts;
    const { width, height } = frameGroup;
    const burst = App.uiEffFactory.getSkillTrial(this.effect, width / 2, height / 2, PREVIEW_INTERVAL_MS);
    playBtn.visible = false;
    burst.on("complete", () => {
      if (!this.disposed) playBtn.visible = true;
    });
    frameGroup.addChild(burst);
  }
}
