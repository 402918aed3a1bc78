/*
 * Plays the show of one activated thing and decides how it ends. preData stores the row, type and
 * grade, initData fills the words and the picture, and openEffect starts the entry timeline. When
 * that completes, afterEntry looks for a target: with one on stage the icon flies there and the
 * view disposes itself, otherwise a tap closes it, except for an immortal art, which closes at
 * once. What has to follow the show, such as an inlay or the collection popup, happens in
 * removeEvent.
 */
import { skillFamily } from "@/battle/records/skillTables";
import { SkillToolView } from "@/battle/skills/bar/SkillToolView";
import { SkillMsgProxy } from "@/battle/skills/SkillMsgProxy";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { GuideView } from "@/core/guide/GuideView";
import { holdGuides, reportClosing } from "@/core/guide/viewReports";
import { IconManager } from "@/core/resources/IconManager";
import { PopUI } from "@/core/ui/views/PopUI";
import { type DisplayObject, Ease, type PartsOf, Tween } from "@/engine";
import { MainToolBar } from "@/mainui/bars/MainToolBar";
import { BigSkillBar } from "@/mainui/footer/BigSkillBar";
import { powerText } from "@/social/people/powerText";
import { EffectData } from "@/widgets/effects/EffectData";
import { attrsOfShown, ShowType, showPictures } from "../showTypes";
import { activationShowSkin, SHOWCASE, SKILL_GROUP_SIZE } from "./CardAndSkillActivityFarme.skin";

/**
 * The fade starts after 500 ms and takes 1000, so it ends together with the flight of 1500. The
 * two pulses add 400 ms before the view closes.
 */
const FLY = { ms: 1500, fadeAfterMs: 500, fadeMs: 1000, pulseMs: 200, pulse: 1.2 };
const INLAY_ANYWHERE = 4;
const SECOND_COLLECTIONS: readonly number[] = [ShowType.SecondCollection, ShowType.SecondCollectionRare];

/** Celebrates something newly activated. A skill then flies to where it is used; anything else waits for a tap. */
export class CardAndSkillActivityFarme extends PopUI<PartsOf<typeof activationShowSkin>> {
  protected curTemp: UpgradeTemp | undefined;
  protected _type = 0;
  private grade = 0;
  /**
   * Turns true only when the entry has played and no flight follows, so a tap can't cut either
   * short.
   */
  private canSkip = false;
  private isFly = false;

  constructor(id = "CardAndSkillActivityFarme") {
    super(id, activationShowSkin);
  }

  override preData(row: UpgradeTemp, type: number, grade = 0): void {
    this.curTemp = row;
    this._type = type;
    this.grade = grade;
  }

  protected override initData(): void {
    holdGuides(this);
    reportClosing(this, GuideView.CardActivation);
    if (this.curTemp) this.updateView(this.curTemp);
    this.onTap(this, () => {
      if (this.canSkip) this.__closeBtnHandler();
    });
  }

  protected override openEffect(): void {
    const { show_mc, effectGroup } = this.parts;
    effectGroup.addChild(App.uiEffFactory.getMovieEffect()).play(EffectData.js_guang);
    effectGroup.addChild(App.uiEffFactory.getBurst(EffectData.baodian_da));
    // The listener is in place before the timeline starts, so its end can't be missed.
    show_mc.on("complete", this.afterEntry, this);
    show_mc.play();
  }

  protected override removeEvent(): void {
    // An immortal art is inlaid when the show goes away, and only if its flight had begun.
    if (this._type === ShowType.ImmortalArt && this.isFly) this.inlay();
    if (!SECOND_COLLECTIONS.includes(this._type)) return;
    // Both kinds of second collection go on to their own popup, with the first row of their type.
    void App.ui.showPopupByName("CollectionSecPopUI", [UpgradeTempCate.getTempByParams(this._type, 1, 1)]);
  }

  protected updateView(row: UpgradeTemp): void {
    const { skillIcon, nameTxt, descTxt, attrTxt } = this.parts;
    const skillPicture = row.skillid ? IconManager.getSkillBarIconById(skillFamily(row.skillid)) : "";
    const gain = attrsOfShown(row, this.grade);
    const attrs = AttributeUtil.getAttrArrByTemp(gain);
    // Leaves out a missing description and a power of 0, so no blank line remains. If both are
    // absent the text is empty and the label is hidden.
    const words = [row.desc, gain?.attrcap && powerText(gain.attrcap)].filter(Boolean).join("\n");
    // A picture registered for the type wins over the skill icon, even if the row has a skill.
    skillIcon.source = showPictures.find(this._type)?.(row) ?? skillPicture;
    nameTxt.text = row.name ?? "";
    descTxt.set({ richText: words, visible: words !== "" });
    attrTxt.set({ richText: attrs.join("\n"), visible: attrs.length > 0 });
  }

  private afterEntry(): void {
    // A type with a registered picture never flies, even when its row names a skill.
    const isSkill = Boolean(this.curTemp?.skillid) && !showPictures.has(this._type);
    const target = isSkill ? this.findTarget() : undefined;
    // A target that is not on stage has no place to fly to, so it is treated like none.
    if (target?.stage) this.__flyHandler(target);
    else if (this._type === ShowType.ImmortalArt) this.dispose();
    else this.canSkip = this.parts.closeTxt.visible = true;
  }

  private findTarget(): DisplayObject | undefined {
    if (this._type === ShowType.ImmortalArt) return MainToolBar.instance.getBtnByType("skillBtn");
    if (this._type === ShowType.Transform) return BigSkillBar.instance.transformationItem;
    // An index of −1 gives undefined here, which afterEntry takes as no target.
    return SkillToolView.instance.itemList[this.checkXianshuFlyIndex()];
  }

  /**
   * The place of the skill bar that holds the skill by now, or else the first empty one, or −1. Without a bar to fly to,
   * the skill is inlaid at once.
   */
  private checkXianshuFlyIndex(): number {
    const bar = SkillToolView.instance;
    const family = skillFamily(this.curTemp?.skillid ?? 0);
    // Compares families instead of ids, so another skill of the same family counts as held. Places
    // without data are skipped.
    const held = bar.itemList.findIndex(({ data }) => data && skillFamily(data.id) === family);
    // With places A, empty, B, a skill of family B gets 2 and a new one gets 1. If every place is
    // taken by other families, the result is −1 and the show waits for a tap.
    if (bar.stage) return held >= 0 ? held : bar.itemList.findIndex(({ data }) => !data);
    this.inlay();
    return -1;
  }

  private inlay(): void {
    if (this.curTemp) SkillMsgProxy.sendSkillInlay(0, this.curTemp.sonType, INLAY_ANYWHERE);
  }

  private __flyHandler(target: DisplayObject): void {
    const { skillGroup, typeImg, bgImg, effectGroup, nameGroup } = this.parts;
    // Takes the middle of the target to stage coordinates and from there into those of the icon's
    // parent, as the two lie in different containers.
    const onStage = target.localToGlobal(target.width / 2, target.height / 2);
    const { x, y } = skillGroup.parent?.globalToLocal(onStage.x, onStage.y) ?? onStage;
    const middle = SKILL_GROUP_SIZE / 2;
    this.isFly = true;
    // The icon rests in the middle of the showcase, so the shift is the way from there. A target
    // at 60, 400 gives 60 − 240 = −180 and 400 − 140 = 260. The zoom falls from the 1.6 of the
    // entry to 1 on the way.
    Tween.get(skillGroup)
      .to({ shiftX: x - SHOWCASE.width / 2, shiftY: y - SHOWCASE.height / 2, zoom: 1 }, FLY.ms, Ease.quartIn)
      .call(() => skillGroup.addChild(App.uiEffFactory.getBurst(EffectData.APERTURE_MC, middle, middle)))
      .to({ zoom: FLY.pulse }, FLY.pulseMs)
      .to({ zoom: 1 }, FLY.pulseMs)
      .call(() => this.dispose());
    // With tweens turned off in the settings the other parts don't fade; they go when the view is
    // disposed.
    if (!App.gamesetting.tweenPlay) return;
    for (const part of [typeImg, bgImg, effectGroup, nameGroup]) {
      Tween.get<DisplayObject>(part).wait(FLY.fadeAfterMs).to({ alpha: 0 }, FLY.fadeMs);
    }
  }
}
