/*
 * Shows the picked sword with its parts, power and skill, and lets the player raise its star. The
 * picker owns the selection; a new choice and the sword events both lead to updateView. That
 * method compares the selection with what was last shown, rebuilds the scene and the side items
 * when the sword has changed, and otherwise refreshes the figures and may play the success effect.
 * A tap on the seal or on the sword asks for the next star.
 */
import { FetterPlace } from "@/advance/fetters/fetterPlaces";
import { sidePlace } from "@/advance/sets/views/sidePlace";
import { advanceArt } from "@/advance/shared/advanceArt";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { slotButton } from "@/advance/shared/views/parts/SlotButton";
import { App } from "@/core/App";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { COVER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { beckoningSeal } from "@/widgets/buttons/BeckoningSeal";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { iconView } from "@/widgets/items/BaseIconView";
import { bodyText, goldPanel, page, roundButton, spacing } from "@/widgets/theme";
import { SWORD_EVENTS } from "../NewSwordManager";
import { NewSwordMsgProxy } from "../NewSwordMsgProxy";
import { skillOfSword } from "../NewSwordState";
import { SwordType } from "../protocol";
import { bondsDot } from "../redPoints";
import { swordArt } from "../swordArt";
import { NewSwordAttrPopUI } from "./NewSwordAttrPopUI";
import { NewSwordStarItem } from "./NewSwordStarItem";
import { NSStarSkillPopUI } from "./NSStarSkillPopUI";
import { SwordPicker } from "./SwordPicker";
import { swordStage } from "./SwordStage";

/**
 * Limits the items beside the sword. The progress text still counts the full set of parts.
 */
const PARTS_SHOWN = 4;
const READY = "#4eff28";
const NOT_READY = "#ff2d2d";

/** Leaves the sword's grip free. */
const ABOVE_BUTTON = -28;

const starViewSkin = skin("NewSwordStarView", () => {
  const { stage, parts } = swordStage({ flex: 1 });
  const bgImg = image(COVER);
  const skillBtn = slotButton({ right: 0, top: 0 });
  const skillAttrImg = skillBtn.addChild(iconView({ left: -4, top: -2, width: 30, height: 30 }));
  const fetterBtn = roundButton(advanceArt("fetter"), "advance_tab_fetters", { left: 0, bottom: -4 });
  const partDesc = bodyText({ textAlign: "center" });
  const aimGroup = goldPanel(partDesc);
  const upBtn = beckoningSeal({ horizontalCenter: 0, bottom: 38 });
  for (const part of [parts.seal, parts.figure]) part.verticalCenter = ABOVE_BUTTON;
  const picker = new SwordPicker(SwordType.Star);
  stage.addChild(skillBtn);
  stage.addChild(fetterBtn);
  stage.addChild(upBtn);
  const root = group(FILL, bgImg, page({ gap: spacing.sm, padding: [12, 20] }, stage, aimGroup, picker));
  return { root, parts: { ...parts, bgImg, skillBtn, skillAttrImg, fetterBtn, aimGroup, partDesc, upBtn, picker } };
});

/** A sword with the four parts that it is forged of. It gains a star once all of them have it. */
export class NewSwordStarView extends BaseUI<PartsOf<typeof starViewSkin>> {
  /**
   * What the last update drew. It tells a switch to another sword from a rise in star of the same
   * one. Sword 0 at the start makes the first update build the scene.
   */
  private shown = { sword: 0, star: 0 };

  constructor() {
    super("NewSwordStarView", starViewSkin);
  }

  private get sword(): number {
    return this.parts.picker.sword;
  }

  preData(sword?: unknown): void {
    // The value comes from whoever opens the page, so anything but a positive number is ignored
    // and the picker keeps its choice.
    if (typeof sword === "number" && sword > 0) this.parts.picker.select(sword);
  }

  protected override initEvent(): void {
    const { parts } = this;
    parts.picker.selected = () => this.updateView();
    // The figure acts as a second button for raising the star, so it has to take touches.
    parts.figure.touchThrough = false;
    this.onTap(parts.attrBtn, () => App.ui.popup(null, NewSwordAttrPopUI, null, SwordType.Star, this.sword));
    this.onTap(parts.skillBtn, () => App.ui.popup(null, NSStarSkillPopUI, null, this.sword));
    this.onTap(parts.fetterBtn, () => void App.ui.open("FettersFrame", FetterPlace.Blade));
    this.onTap(parts.upBtn, this.raiseStar);
    this.onTap(parts.figure, this.raiseStar);
    this.refreshOn(SWORD_EVENTS, this.updateView);
    bindRedPoint(parts.fetterBtn, bondsDot.check, bondsDot.events);
  }

  protected override initData(): void {
    // The drawing comes before the animations because it creates the side items that are about to
    // move.
    this.updateView();
    if (!App.gamesetting.tweenPlay) return;
    TweenPlugin.showCircleRippleTween(this.parts.sideGroup);
    TweenPlugin.showBtnTween(this.parts.fetterBtn);
    TweenPlugin.showBtmToTopTween(this.parts.aimGroup);
  }

  private updateView(): void {
    const { parts, sword } = this;
    const { ns } = App;
    const row = rowOf(SwordType.Star, sword);
    // Without a row the page stays as it was, and the last shown state is not changed either.
    if (!row) return;
    const star = ns.getStarGrade(sword);
    // The effect is for a rise of the sword already on show. From 2 to 3 stars it plays, since 3
    // is more than 2. From 0 to 1 it does not, since 1 is not more than 1. Switching to a sword
    // with more stars goes into the first branch and stays silent.
    if (sword !== this.shown.sword) this.showSword(sword);
    // A first star has a show of its own.
    else if (star > Math.max(1, this.shown.star)) SuccessTips.playEffect(SuccessTips.shengxing);
    // Has to follow the comparison above, which needs the old values.
    this.shown = { sword, star };

    parts.starView.currStar = star;
    parts.power.update(ns.getStarCap(sword));
    parts.godForce.value = ns.starAttrs(sword)?.god_force;
    parts.attrBtn.visible = star > 0;
    const skill = skillOfSword(sword);
    parts.skillBtn.show(IconManager.getSkillIconByIcon(skill?.icon ?? 0), skill?.name ?? "", star > 0);
    // The seal carries a word only while the star can be raised: one word for the first star,
    // another for later ones.
    parts.upBtn.word = !ns.starVerdict(sword).ok ? undefined : star > 0 ? "shengxing" : "jihuo";
    parts.partDesc.richText = star >= row.maxgrade ? Language.getString("public014") : this.progressText(sword, star);
  }

  private progressText(sword: number, star: number): string {
    const { ns } = App;
    const [ready, all] = [ns.getStarGradePro(sword), ns.getStarPartSubVec(sword).length];
    // With 3 of 4 parts ready the count is red, and it turns green at 4 of 4.
    const color = ready >= all ? READY : NOT_READY;
    return Language.getString(star > 0 ? "ns_3" : "ns_13", ns.getStarPartNGrade(sword), color, ready, all);
  }

  private showSword(sword: number): void {
    const { parts } = this;
    const row = rowOf(SwordType.Star, sword);
    if (!row) return;
    // Cut before the items are placed, so that their places are worked out for the number really
    // shown.
    const shown = App.ns.getStarPartSubVec(sword).slice(0, PARTS_SHOWN);
    parts.bgImg.source = swordArt.scene(row.qua ?? 0);
    parts.seal.quality = row.qua ?? 0;
    parts.quaImg.show(row.qua ?? 0);
    parts.nameImg.source = swordArt.name(row.icon ?? 0);
    parts.skillAttrImg.source = row.p1 ? swordArt.skillAttr(row.p1) : "";
    parts.figure.showCard(row);
    // Disposing of the old items also ends their listening to the sword events. Merely taking them
    // off would leave them refreshing out of sight.
    parts.sideGroup.disposeChildren();
    for (const [index, part] of shown.entries()) {
      parts.sideGroup.addChild(new NewSwordStarItem(part)).set(sidePlace(index, shown.length));
    }
  }

  private raiseStar(): void {
    // Read once, so that the verdict and the message concern the same sword even if the picker
    // moves on in between.
    const { sword } = this;
    actOn(App.ns.starVerdict(sword), () => NewSwordMsgProxy.upStar(sword));
  }
}
