/*
 * Extends the common goods tip with what is known of the card behind the goods. The base class
 * drives it: its hooks for the data, the head, the description and the buttons are overridden
 * here, and each looks the card up again from the goods template. Goods without a card keep the
 * plain tip, with the card block hidden. Both buttons end in `__jumpHandler`, which prefers the
 * card's own link to that of the goods.
 */
import { ownerOf } from "@/advance/shared/growthOwners";
import { nextGain } from "@/advance/shared/nextGain";
import { cardChecks } from "@/advance/shared/redPoints";
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { UpgradeUtils } from "@/advance/shared/UpgradeUtils";
import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { App } from "@/core/App";
import { PHANTOM_CARDS } from "@/core/config/cardTypes";
import type { GoodsTemp, UpgradeTemp } from "@/core/config/rows";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { Component, column, list } from "@/engine";
import type { CornerArt } from "@/items/tips/blocks/TipHead";
import { GoodsTipBaseView } from "@/items/tips/goods/GoodsTipBaseView";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";
import { heading, spacing } from "@/widgets/theme";
import { elementSealOf, fettersOf, systemNameOf, worthOf } from "../../cardFacts";
import { cardTipBlockSkin } from "./cardTipBlock.skin";
import { FettersTipsItem } from "./FettersTipsItem";

/**
 * Corner pictures by the goods' quality; a quality that is not listed passes undefined on to
 * `decorate`.
 */
const CORNERS: Record<number, CornerArt> = {
  9: ["equip_icon9_1_png"],
  10: ["equip_icon9_png"],
  11: ["equip_icon10_png", "equip_icon10_r_png"],
  12: ["equip_icon10_png", "equip_icon10_r_png"],
  99: ["equip_icon11_png", "equip_icon11_r_png"],
};

/** Shikigami, new swords and fairies: their skill is not a special effect. */
const WITHOUT_SPECIAL = [149, 336, 341];

function hasSpecialText({ masType, attrext }: UpgradeTemp): boolean {
  // Phantom cards have a special text only if their row has an `attrext`. Other systems have one
  // unless they are listed above: 149 gives false, whatever the row holds.
  return masType === PHANTOM_CARDS ? Boolean(attrext) : !WITHOUT_SPECIAL.includes(masType);
}

/** The tip of a goods that stands for a card: its look and worth, its fetters, and the way to its screen. */
export class GoodsCardTipsFrame extends GoodsTipBaseView {
  /**
   * Field initialisers run once the base constructor has returned, so the base's parts already
   * exist when the block is added.
   */
  private readonly block = this.addBlock(new Component(cardTipBlockSkin)).parts;
  private readonly fetterGroup = column({ gap: spacing.sm });

  constructor(id = "GoodsCardTipsFrame") {
    super(id);
    // Goes in as the last child of the container that holds the jump group, so the fetters come
    // after what is already there.
    this.parts.jumpGroup.parent?.addChild(this.fetterGroup);
  }

  private get card(): UpgradeTemp | undefined {
    return rowOf(this.goodsTemp?.masttype, this.goodsTemp?.sontype ?? 0);
  }

  /** The card's link, where that is not the one of its goods. */
  private get ownJump(): number | undefined {
    // Undefined without a card or when its system defines no `tipJump`; callers then fall back on
    // the link of the goods.
    return this.card && ownerOf(this.card.masType).tipJump?.(this.card);
  }

  protected override initData(): void {
    super.initData();
    const { card } = this;
    // The block was added when the tip was built, so it has to be hidden for goods without a card.
    this.parts.blocks.visible = card !== undefined;
    if (!card) return;
    this.block.figure.showCard(card);
    this.block.elementImg.source = elementSealOf(card);
    this.showCap(card);
    this.showAbilities(card);
    this.showFetters(card);
  }

  protected override initTipbg(template: GoodsTemp): void {
    super.initTipbg(template);
    // Set after the base has filled the head, so that the card's system replaces the kind given
    // there.
    if (this.card) this.parts.head.kind = systemNameOf(this.card);
    this.decorateHead(template);
  }

  protected decorateHead({ qua = 0 }: GoodsTemp): void {
    const { head } = this.parts;
    head.decorate(qua, CORNERS[qua]);
    head.parts.plateImg.visible = qua === GoodsQuality.QUALITY_10;
  }

  protected override describe({ desc }: GoodsTemp): DescriptionRow[] {
    const { card } = this;
    // Ends up falsy without a card, without a right to a special text or with an empty one; the
    // row is then left out and only the goods' own description remains.
    const special = card && hasSpecialText(card) && UpgradeUtils.getSpecialDesc(card);
    return [
      ...(special ? [{ title: Language.getString("advance_special"), content: special }] : []),
      { title: Language.getString("public162"), content: desc },
    ];
  }

  /** Both buttons lead to the card's screen; the gold one says that the goods held activates it there. */
  protected override updateSellGroup({ fucjumpid }: GoodsTemp): void {
    const { sellBtn, sizeSelect, actionGroup, goGroup } = this.parts;
    const { card } = this;
    // True while the card has no star yet and the check for raising its star passes. From the
    // first star on, the gold button is no longer offered.
    const activates =
      card && App.tool.getUpStarGrade(card.masType, card.sonType) === 0 && cardChecks.checkUpStarTempRP(card);
    sizeSelect.visible = false;
    sellBtn.label = Language.getString("public153");
    // Tests the same link that the jump prefers, so a card with its own link is judged by that
    // screen and not by the one of its goods.
    const isOpen = TaskHelp.whyClosed(this.ownJump ?? fucjumpid ?? 0) === undefined;
    // The gold button needs a link on the goods, a card ready to activate, an open screen and a
    // held stack. If only the link is there, the plain button takes its place; without one neither
    // shows, even if the card has a link of its own.
    actionGroup.visible = Boolean(fucjumpid && activates) && isOpen && this.heldStack !== undefined;
    goGroup.visible = Boolean(fucjumpid) && !actionGroup.visible;
  }

  protected override use(): void {
    // Using the goods from this tip spends nothing by itself; it only leads to the screen.
    this.__jumpHandler();
  }

  protected override __jumpHandler(): void {
    const { ownJump } = this;
    if (!ownJump) {
      super.__jumpHandler();
      return;
    }
    // The tip goes first, so that it does not stay over the screen that opens. The link was read
    // before that and does not depend on the tip any more.
    this.dispose();
    TaskHelp.skip(ownJump);
  }

  private showCap(card: UpgradeTemp): void {
    const { power, godForce, rateLab } = this.block;
    // Left at the default of one star, so the tip shows the card's worth at its first star and not
    // at the player's present grade.
    const worth = worthOf(card);
    const gain = nextGain(card);
    power.update(worth.power);
    godForce.value = worth.godForce;
    // The key depends on what the gain comes by, and the sign is added here: a `percent` of 12 is
    // passed on as "12%". Without a gain the label is hidden.
    rateLab.set({
      visible: Boolean(gain),
      text: gain ? Language.getString(`card_tip_${gain.by}`, `${gain.percent}%`) : "",
    });
  }

  private showAbilities(card: UpgradeTemp): void {
    const { abilityGroup, abilityRow } = this.block;
    // A system that defines no abilities gives an empty list, which hides the whole group.
    const abilities = ownerOf(card.masType).abilities?.(card) ?? [];
    abilityGroup.visible = abilities.length > 0;
    for (const { icon, name, legendQuality, open } of abilities) {
      // Buttons are added without clearing the row first, so this counts on running once for each
      // tip; the same holds for the fetters below.
      const button = abilityRow.addChild(new SlotButton());
      button.show(icon, name, true);
      button.legendQuality = legendQuality;
      button.on("tap", open);
    }
  }

  private showFetters(card: UpgradeTemp): void {
    for (const { fetter, members } of fettersOf(card)) {
      // The renderer works with goods ids, so each member is stood for by the goods that its row
      // costs.
      const items = members.map((member) => costOf(member).tid);
      this.fetterGroup.addChild(heading({ text: `${Language.getString("public110")} · ${fetter.name}` }));
      this.fetterGroup.addChild(list({ renderer: FettersTipsItem, horizontal: true, gap: spacing.sm })).items = items;
    }
  }
}
