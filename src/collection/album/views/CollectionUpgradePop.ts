/*
 * Shows one card, found by its two numbers, with its attributes, power and ways to grow.
 * `updateView` builds the fixed parts through `showCard` on its first run, and afterwards sets
 * anew what depends on the star: attributes, star or awakening button, side buttons and abilities.
 * What differs between card systems comes from `ownerOf`, whose optional members decide which
 * buttons appear and what a tap does. The functions at the end handle taps; they send requests or
 * open pop-ups and leave the view as it is until a refresh.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { advanceArt } from "@/advance/shared/advanceArt";
import { attrText } from "@/advance/shared/attrText";
import { awakening } from "@/advance/shared/awakening";
import { countHeld } from "@/advance/shared/cardTabs";
import { type CardAbility, ownerOf, presentOf } from "@/advance/shared/growthOwners";
import { cardSystemIcons } from "@/advance/shared/icons";
import { presentAttrs } from "@/advance/shared/nextGain";
import { levelAttrs, powerOf } from "@/advance/shared/rules/cardAttrs";
import { godwareOf } from "@/advance/shared/rules/godwareOf";
import { starVerdict } from "@/advance/shared/rules/starRules";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { confirmStar } from "@/advance/shared/views/cards/raiseStar";
import { StarSwallowBtn } from "@/advance/shared/views/cards/StarSwallowBtn";
import { showStarStock } from "@/advance/shared/views/cards/showStarStock";
import { specialAttrPanel } from "@/advance/shared/views/parts/BaseUpgAttrUI";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { awakeButton } from "@/advance/shared/views/parts/SkgAwakeBtn";
import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { CpBeautyAwakePopUI } from "@/advance/shared/views/popups/CpBeautyAwakePopUI";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { systemNameOf } from "@/advance/show/cardFacts";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { isLegendCard } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { inPercent } from "@/core/utils/shares";
import { column, type DisplayObject, group, type PartsOf, row, skin } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { starUpButton } from "@/widgets/buttons/CircleUpStarBtn";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { ClaimState } from "@/widgets/kit/claimState";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, insetPanel, ONE_LINE, roundButton, spacing } from "@/widgets/theme";
import { albumArt } from "../albumArt";
import { albumEvents, starsOf } from "../albumOwners";

/** The figure stands below its name. */
const NAME_HEIGHT = 24;
/**
 * The awakening button and the godware picture share this size, and the growth row takes its
 * height from it, so showing one in place of the other leaves the row's height as it is.
 */
const STAR_PLACE = { width: 140, height: 182 } as const;

const upgradeSkin = skin("CollectionUpgradePop", () => {
  const figure = cardFigure({ horizontalCenter: 0, top: NAME_HEIGHT });
  const quaImg = qualityBadge();
  const nameLab = qualityLabel({ ...ONE_LINE });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs");
  const useBtn = roundButton(advanceArt("wear"));
  const doorGroup = column({ left: 0, top: 0, gap: spacing.sm }, attrBtn, useBtn);
  const storyBtn = roundButton(albumArt.story, "collection_story");
  const boxBtn = awardBox();
  const godForce = godForceAttrView({ right: 0, bottom: 4 });
  const power = centredPower({ horizontalCenter: 0, bottom: -4 });
  // The figure starts NAME_HEIGHT lower to leave room for the name, so the stage grows by the same
  // amount: 318 + 24 = 342. Change the two together.
  const stage = group(
    { height: 318 + NAME_HEIGHT },
    figure,
    row({ horizontalCenter: 0, top: 0, gap: spacing.sm }, quaImg, nameLab),
    doorGroup,
    column({ right: 0, top: 0, gap: spacing.sm }, storyBtn, boxBtn),
    power,
    godForce,
  );
  const attrLab = caption({ flex: 1 });
  const specialAttr = specialAttrPanel({ width: 158 });
  // Empty until `showCard` adds the pills and skills of the card, and hidden if there are none.
  const slotGroup = row({ gap: 2 });
  const upstarBtn = starUpButton();
  const awakeBtn = awakeButton(STAR_PLACE);
  const godwareImg = iconView(STAR_PLACE);
  const growth = row(
    { height: STAR_PLACE.height, gap: spacing.sm, align: "stretch" },
    column(
      { flex: 1, gap: spacing.sm, justify: "center" },
      insetPanel({ padding: [6, 8] }, row({ gap: 6 }, attrLab, specialAttr)),
      slotGroup,
    ),
    upstarBtn,
    awakeBtn,
    godwareImg,
  );
  const frameGroup = popGroup(undefined, stage, growth);
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      figure,
      quaImg,
      nameLab,
      attrBtn,
      useBtn,
      doorGroup,
      storyBtn,
      boxBtn,
      godForce,
      power,
      attrLab,
      specialAttr,
      slotGroup,
      upstarBtn,
      awakeBtn,
      godwareImg,
    },
  };
});

/** A card of the album, which can be starred up, awakened and used here, whichever system it is of. */
export class CollectionUpgradePop extends RefreshingPop<
  PartsOf<typeof upgradeSkin>,
  [masType: number, sonType: number]
> {
  /** The star that it shows, by which it tells that one was gained. */
  private currStar: number | undefined;
  /**
   * Pairs each ability with its button, so that `showAbilities` can read the learnt state again at
   * a refresh without building new buttons.
   */
  private readonly abilities: { ability: CardAbility; button: SlotButton }[] = [];

  constructor() {
    super("CollectionUpgradePop", upgradeSkin);
  }

  protected override eventsOf() {
    return albumEvents();
  }

  protected override initEvent(): void {
    const { parts } = this;
    // Looks up the row at the time of the tap, from the parameters that the pop-up then has.
    // Without a row the tap does nothing, so the handlers can count on a card.
    const onTap = (target: DisplayObject, handler: (card: UpgradeTemp) => void) =>
      this.onTap(target, () =>
        this.withParams((masType, sonType) => {
          const card = rowOf(masType, sonType);
          if (card) handler(card);
        }),
      );
    onTap(parts.upstarBtn, raiseStar);
    onTap(parts.awakeBtn, awaken);
    onTap(parts.attrBtn, ({ masType, sonType }) => App.tool.openAttrPop(masType, sonType));
    onTap(parts.useBtn, ({ masType, sonType }) => App.tool.sendUse(masType, sonType));
    // Does nothing if the system has no stories or this card has none.
    onTap(parts.storyBtn, (card) => ownerOf(card.masType).story?.(card)?.open());
    onTap(parts.boxBtn, claimGift);
  }

  protected override updateView(masType: number, sonType: number): void {
    const card = rowOf(masType, sonType);
    if (!card) return;
    const star = starsOf(card);
    // Its text may count the cards that the player has.
    this.parts.specialAttr.upgradeTemp = card;
    // The first run has no earlier star to compare with, so it builds the card and plays no
    // effect. Later, a rise from 0 to 1 plays `jihuo`, one from 3 to 4 plays `shengxing`, and a
    // refresh at the same star plays nothing.
    if (this.currStar === undefined) this.showCard(card);
    else if (star > this.currStar) SuccessTips.playEffect(star === 1 ? SuccessTips.jihuo : SuccessTips.shengxing);
    // Must come after the comparison above, or no gain would be noticed.
    this.currStar = star;

    const { parts } = this;
    // A card that is not owned has star 0; it is shown with the attributes of star 1.
    const attrs = presentAttrs(card, Math.max(1, star));
    const awake = awakening(card);
    const awakeAttrs = levelAttrs(awake?.row, awake?.star ?? 0);
    // A total of 0 falls back to the power of the attributes shown; the power of awakening is
    // added in both cases. With attributes worth 500 and awakening worth 120, a total of 0 gives
    // 620 and a total of 900 gives 1020.
    parts.power.update((App.tool.getTotalCap(masType, sonType) || powerOf(attrs)) + powerOf(awakeAttrs));
    parts.godForce.value = (attrs?.god_force ?? 0) + (awakeAttrs?.god_force ?? 0);
    // `god_force` has its own view, set just above with the share of awakening included, so the
    // text gets 0 for it.
    parts.attrLab.richText = attrText({ ...attrs, god_force: 0 });
    this.showStar(card, star);
    this.showButtons(card, star);
    this.showAbilities();
  }

  /**
   * Must run once per pop-up: it appends buttons to `slotGroup` and `doorGroup` and never removes
   * them, so a second run would show them twice. `updateView` sees to this by way of `currStar`.
   */
  private showCard(card: UpgradeTemp): void {
    const { parts } = this;
    this.title = systemNameOf(card);
    const present = presentOf(card);
    parts.quaImg.show(present.qua ?? 0, isLegendCard(card));
    parts.nameLab.set({ text: present.name ?? "", quality: present.qua ?? 0 });
    parts.figure.showCard(present);
    parts.specialAttr.mpTween();
    const { cards, abilities, trainingPlace } = ownerOf(card.masType);
    const pills = cards?.pillKinds(card).map(({ kind }) => new StarSwallowBtn(cards, card, kind)) ?? [];
    // A card with a godware gets no skill buttons, though its pills stay.
    const skills = godwareOf(card) ? [] : (abilities?.(present) ?? []);
    const slots = [...pills, ...skills.map((skill) => this.abilityButton(skill))];
    for (const slot of slots) parts.slotGroup.addChild(slot);
    parts.slotGroup.visible = slots.length > 0;
    // This button stands with the round buttons at the side, but is refreshed together with the
    // skills, since `abilityButton` registers it too.
    if (trainingPlace) parts.doorGroup.addChild(this.abilityButton(trainingPlace(card)));
  }

  /**
   * The new button has no icon or name yet; `showAbilities` fills it in, which `updateView` calls
   * after `showCard`.
   */
  private abilityButton(ability: CardAbility): SlotButton {
    const button = new SlotButton();
    this.onTap(button, ability.open);
    this.abilities.push({ ability, button });
    return button;
  }

  private showAbilities(): void {
    for (const { ability, button } of this.abilities) {
      // An ability that has no `isLearnt` test counts as learnt.
      button.show(ability.icon, ability.name, ability.isLearnt?.() ?? true);
      button.legendQuality = ability.legendQuality;
    }
  }

  /** At the top star, awakening takes the place of the star button; for a godware's card, the way in which it grows. */
  private showStar(card: UpgradeTemp, star: number): void {
    const { upstarBtn, awakeBtn, godwareImg } = this.parts;
    const godware = godwareOf(card);
    const state = awakening(card);
    // At the last star there is no next one to count towards, so the owner is not asked for
    // progress.
    const progress = star < card.maxgrade ? ownerOf(card.masType).starProgress?.(card) : undefined;
    awakeBtn.visible = state !== undefined;
    // The star button needs both conditions: no awakening and no godware.
    upstarBtn.visible = state === undefined && !godware;
    godwareImg.visible = godware !== undefined;
    if (godware) godwareImg.source = cardSystemIcons.getLxGodwareAdvImg(godware.icon ?? 0);
    if (state) awakeBtn.show(state.star, state.row.maxgrade);
    // Without an awakening state this passes false, so that no red point stays on the hidden
    // button.
    showRedPoint(awakeBtn, state?.verdict.ok ?? false);
    showStarStock(upstarBtn, card, star);
    // Progress counted by the owner is set after `showStarStock`, so its label and bar are the
    // ones that remain. For example, 1 ready of 3 needed gives "1/3" and a bar at 33, as the share
    // is rounded down.
    if (progress) {
      const [ready, needed] = progress;
      upstarBtn.set({ label: `${ready}/${needed}`, progress: Math.floor(inPercent(ready, needed)) });
    }
    showRedPoint(upstarBtn, verdictOf(card).ok);
  }

  private showButtons(card: UpgradeTemp, star: number): void {
    const { attrBtn, useBtn, storyBtn, boxBtn } = this.parts;
    const { story, useState } = ownerOf(card.masType);
    // Use, story and gift all wait for the first star. A system without `useState`, or a card for
    // which it returns undefined, has no use button; a state of "used" leaves the button visible
    // but disabled, with its own label.
    const use = star > 0 ? useState?.(card) : undefined;
    const tale = star > 0 ? story?.(card) : undefined;
    // A box state of 1 hides the box; any other state offers the gift once the card is owned.
    const hasGift = star > 0 && App.tool.getBoxState(card.masType, card.sonType) !== 1;
    attrBtn.visible = star > 0;
    useBtn.set({
      visible: use !== undefined,
      enabled: use === "usable",
      label: Language.getString(use === "used" ? "collection_used" : "collection_use"),
    });
    storyBtn.visible = tale !== undefined;
    showRedPoint(storyBtn, tale?.hasGift ?? false);
    boxBtn.set({ visible: hasGift, state: hasGift ? ClaimState.Claimable : ClaimState.Unreached });
  }
}

/**
 * The owner's own rule comes first, and the common one applies only where the owner gives none.
 * The red point and the tap both judge by this, so they agree on whether the star can be raised.
 */
const verdictOf = (card: UpgradeTemp) =>
  ownerOf(card.masType).starVerdict?.(card) ?? starVerdict(card, starsOf(card), countHeld);

/** What costs no goods has no substitute to ask about. */
function raiseStar(card: UpgradeTemp): void {
  const { cards, starPage } = ownerOf(card.masType);
  // A system whose switch is closed ends the tap here, without a tip.
  if (cards && !isopen(cards.system.switchId)) return;
  // Where the owner gives a page for this card, that page takes over, and neither the verdict nor
  // the request below is reached.
  const openPage = starPage?.(card);
  if (openPage) {
    openPage();
    return;
  }
  const verdict = verdictOf(card);
  // An empty cost counts as free only when the verdict is ok, so a refusal is not taken for a free
  // star.
  const isFree = verdict.ok && verdict.cost.length === 0;
  const send = () => App.tool.sendStar(card.masType, card.sonType);
  // `send` is handed to `confirmStar` to be called from there; only the free case calls it
  // directly.
  actOn(verdict, () => (isFree ? send() : confirmStar(card, starsOf(card), send)));
}

function awaken(card: UpgradeTemp): void {
  const state = awakening(card);
  if (!state) return;
  const { openAwakePop } = ownerOf(card.masType);
  // The last awakening star is tested first, so a finished card gives a tip whichever pop-up its
  // owner uses. Otherwise the owner's own pop-up goes before the common one.
  if (state.star >= state.row.maxgrade) showTip("public014");
  else if (openAwakePop) openAwakePop(card);
  else App.ui.popup(UIConst.COLLECTION, CpBeautyAwakePopUI, null, card);
}

/**
 * A row without `qua` passes 0. Nothing here waits for the pop-up or uses its result.
 */
function claimGift({ masType, sonType, qua = 0 }: UpgradeTemp): void {
  void App.ui.showPopup("ActivityRewardView", masType, sonType, qua);
}
