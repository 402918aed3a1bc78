/*
 * Runs the bone page from two lists: the selected tab gives a kind, the kind fills the cards, and
 * the selected card is the suit that the rest of the page shows. Selecting a suit rebuilds its
 * slots and figure and then calls updateView, while a bone event mostly needs updateView alone.
 * The kinds are listed again just when the number of listed suits has grown. Raising sends
 * requests, and the page changes when the bone events come.
 */
import { btnSort } from "@/advance/shared/cardTabs";
import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { ArrayCollection, type PartsOf } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { boneSuitSkill } from "../../rules/boneSuitSkill";
import { BONE_EVENTS } from "../../soulEvents";
import { SoulBoneAdvanceAttrPop } from "../attrPops";
import { metColor } from "../metColor";
import { popOnSoul } from "../popOnSoul";
import { placeOnRing } from "../soulPage.skin";
import { soulBoneViewSkin } from "./SoulBoneAdvanceView.skin";
import { SoulBoneSkillPop } from "./SoulBoneSkillPop";
import { SoulBonPartItem } from "./SoulBonPartItem";

/** The bone page: suits by their kind, and the selected suit with its bones and its skill. */
export class SoulBoneAdvanceView extends BaseUI<PartsOf<typeof soulBoneViewSkin>> {
  private readonly bones = App.soul.bones;
  /**
   * The count of suits at the last listing, against which __updateHandler notices a new one.
   */
  private listedSuits = 0;

  constructor() {
    super("SoulBoneAdvanceView", soulBoneViewSkin);
  }

  /**
   * Undefined while the card list has no selection, so the methods that use it check it first.
   */
  private get currTemp(): UpgradeTemp | undefined {
    return this.parts.cardList.selectedItem;
  }

  protected override initEvent(): void {
    const { toggleBtnList, cardList, attrBtn, skillIcon, onekeyBtn, suitBtn } = this.parts;
    // Wrapped in an arrow so that an event argument can't land in the optional suit parameter of
    // __selectedHandler.
    this.addEnginEvent(toggleBtnList, "change", () => this.__selectedHandler());
    this.addEnginEvent(cardList, "change", this.__selectCardHandler);
    this.onTap(attrBtn, () => popOnSoul(SoulBoneAdvanceAttrPop, this.currTemp?.sonType));
    this.onTap(skillIcon, () => this.currTemp && popOnSoul(SoulBoneSkillPop, this.currTemp));
    this.onTap(onekeyBtn, this.raiseBones);
    this.onTap(suitBtn, this.raiseSuit);
    this.refreshOn(BONE_EVENTS, this.__updateHandler);
  }

  /** Starts at the first kind that has something to raise. */
  protected override initData(): void {
    this.listKinds();
    this.showKind(({ index }) => RedPointUtils.checkOneTogBoneRp(index));
  }

  /**
   * Builds the tabs from the suits themselves, so a kind without a listed suit has no tab. The Set
   * drops repeats: p4 values of 1, 2 and 1 give two tabs. The stored count must be renewed here,
   * or every later bone event would list the kinds again.
   */
  private listKinds(): void {
    const suits = this.bones.listedSuits();
    const kinds = new Set(suits.map(({ p4 }) => Number(p4)));
    this.listedSuits = suits.length;
    this.parts.toggleBtnList.items = Array.from(kinds, (index) => ({ index })).sort(btnSort);
  }

  /**
   * Selects the first tab that passes the test and fills the cards for it, with the given suit
   * selected if there is one.
   */
  private showKind(isWanted: (kind: { index: number }) => boolean, suit?: UpgradeTemp): void {
    const { toggleBtnList } = this.parts;
    // findIndex gives -1 when no kind passes, and Math.max turns that into the first tab.
    toggleBtnList.selectedIndex = Math.max(0, toggleBtnList.items.findIndex(isWanted));
    this.__selectedHandler(suit);
  }

  /** A hidden suit comes to light with the first of its bones, which may drop while the page is open. */
  private __updateHandler(): void {
    // Taken before the lists are filled again, so that the player stays on the suit they were
    // looking at.
    const { currTemp: suit } = this;
    if (this.bones.listedSuits().length > this.listedSuits) {
      this.listKinds();
      // Tabs may have moved, so the kind is looked up by its number and not by its old position.
      // Without a suit the number is NaN, which equals no index, and the first tab is chosen.
      this.showKind(({ index }) => index === Number(suit?.p4), suit);
    } else this.updateView();
  }

  /**
   * Fills the cards with the suits of the selected kind. A tap on a tab passes no suit and starts
   * at the first card.
   */
  private __selectedHandler(suit?: UpgradeTemp): void {
    const { toggleBtnList, cardList } = this.parts;
    const suits = this.bones.listedSuits(toggleBtnList.selectedItem?.index).sort(this.bones.boneSort);
    cardList.dataProvider = new ArrayCollection(suits);
    // indexOf compares by identity, so the suit must be the same row object that listedSuits
    // returns.
    cardList.selectedIndex = suit ? suits.indexOf(suit) : 0;
    cardList.scrollToIndex(cardList.selectedIndex);
    // Called directly, so that the page is drawn without relying on a change event from the list.
    this.__selectCardHandler();
  }

  private __selectCardHandler(): void {
    const { currTemp: suit, parts } = this;
    if (!suit) return;
    parts.nameLab.set({ text: suit.name ?? "", quality: suit.qua ?? 0 });
    parts.figure.model = suit.modulstr ?? "";
    parts.specialAttr.upgradeTemp = suit;
    if (App.gamesetting.tweenPlay) parts.specialAttr.mpTween();
    this.initArtifact(suit);
    this.updateView();
  }

  /**
   * Places a slot on the ring for each member of the suit. The old slots are disposed first, which
   * also ends their listening to bone events.
   */
  private initArtifact(suit: UpgradeTemp): void {
    const { slotGroup } = this.parts;
    const members = numbersOf(suit.p5);
    slotGroup.disposeChildren();
    for (const [index, sonType] of members.entries()) {
      const bone = this.bones.cardRow(sonType);
      const part = bone && StaticData.SOULBOND[bone.tid];
      // The position counts members and not slots, so one without a row or a part leaves its place
      // empty and the others stay where they are.
      if (bone && part) slotGroup.addChild(new SoulBonPartItem(bone, part)).set(placeOnRing(index, members.length));
    }
  }

  /**
   * Draws what may change while the same suit stays selected, and so must not rebuild the slots,
   * which refresh themselves.
   */
  private updateView(): void {
    const { currTemp: suit, parts, bones } = this;
    const progress = suit && bones.rules.fetterProgress(suit.sonType);
    if (!suit || !progress) return;
    const { grade, next, members } = progress;
    const ready = members.filter((member) => member.ready).length;
    // The last arguments of the condition text: with 3 of 5 members ready they are the colour for
    // unmet, 3 and 5.
    const count = [metColor(ready === members.length), ready, members.length];
    parts.power.update(bones.suitPower(suit));
    parts.conditionTxt.richText = next
      ? Language.getString("soul_bones_ready", grade + 1, ...count)
      : Language.getString("public014");
    // Without a next grade the button goes away. Its label differs between the first grade,
    // reached from 0, and later ones.
    parts.suitBtn.set({
      visible: next !== undefined,
      label: Language.getString(grade > 0 ? "public088" : "public012"),
    });
    showRedPoint(parts.suitBtn, bones.rules.fetter(suit.sonType).ok);
    // The button stays while some bone is below its maxgrade, even if none can be raised now; the
    // red point needs at least one that can.
    parts.onekeyBtn.visible = bones.bonesOf(suit).some((bone) => bones.getStarGrade(bone.sonType) < bone.maxgrade);
    showRedPoint(parts.onekeyBtn, bones.raisableBones(suit).length > 0);
    this.updateSkillView(suit, grade);
  }

  private updateSkillView(suit: UpgradeTemp, grade: number): void {
    const skill = boneSuitSkill(suit);
    if (!skill) return;
    const desc = App.player.getGrowthRecordByContent(skill.desc ?? "", suit.masType, suit.sonType);
    this.parts.skillTxt.richText = Language.getString("23", suit.name ?? "", desc);
    this.parts.skillIcon.show(suit.p1, grade > 0);
  }

  /** A star for each bone that can have one. */
  private raiseBones(): void {
    const raisable = this.currTemp ? this.bones.raisableBones(this.currTemp) : [];
    if (raisable.length === 0) showTip("soul_no_bone");
    for (const { sonType } of raisable) this.bones.requests.sendStar(sonType);
  }

  private raiseSuit(): void {
    const { currTemp: suit, bones } = this;
    if (!suit) return;
    actOn(bones.rules.fetter(suit.sonType), () => {
      // The effect is chosen by the grade held before the request: 0 plays jihuo, anything above
      // plays jinjie.
      SuccessTips.playEffect(bones.getFetterGrade(suit.sonType) > 0 ? SuccessTips.jinjie : SuccessTips.jihuo);
      bones.requests.sendFetter(suit.sonType);
    });
  }
}
