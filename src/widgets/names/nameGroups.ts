/*
 * Defines the kinds of upright name plate, each pairing a skin with a rule for where the animated
 * badge stands. The inherited plate chooses between still and animated badge, and asks `place`
 * only when the quality has a strip in `effects`. One kind also fills itself from an item's
 * template, the name first and then the quality.
 */
import type { GoodsTemp } from "@/core/config/rows";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { IconManager } from "@/core/resources/IconManager";
import { builder } from "../builder";
import { WidgetEffect } from "../widgetEffects";
import { type BadgeStyle, NamePlate } from "./NamePlate";
import { longNameGroupSkin, nameGroupSkin, shortNameGroupSkin } from "./nameGroup.skin";

const { QUALITY_8, QUALITY_10, QUALITY_12 } = GoodsQuality;

const BADGE = { x: -15, y: -30 } as const;
/** Some badges are drawn on a wider or a shorter picture than the others. */
const WIDE_BADGE_X = -35;
const SHORT_BADGE_Y = -20;

const compactY = (quality: number) => (quality === QUALITY_8 ? SHORT_BADGE_Y : BADGE.y);

const STANDARD: BadgeStyle = {
  effects: WidgetEffect.QUA_BIG_EFF,
  // Quality 10 with an offset of 5 gives x -35 and y -30 + 5 = -25; a quality above 12 starts from
  // y -20 instead.
  place: (quality, offsetY) => ({
    x: quality === QUALITY_10 ? WIDE_BADGE_X : BADGE.x,
    y: (quality > QUALITY_12 ? SHORT_BADGE_Y : BADGE.y) + offsetY,
  }),
};
/**
 * Ignores the caller's `offsetY`: quality 8 with an offset of 5 still stands at y -20.
 */
const COMPACT: BadgeStyle = { ...STANDARD, place: (quality) => ({ x: BADGE.x, y: compactY(quality) }) };
const CENTRED: BadgeStyle = { ...STANDARD, place: (quality) => ({ horizontalCenter: 2, y: compactY(quality) }) };
const LEGENDARY: BadgeStyle = {
  effects: WidgetEffect.LEGENDSKGM_QUA_BIG,
  place: () => ({ horizontalCenter: 0, verticalCenter: -100 }),
};

export class BaseNameGroup extends NamePlate {
  constructor(id = "BaseNameGroup") {
    super(id, nameGroupSkin, STANDARD);
  }
}

/** Takes both name and quality from the template of an appearance item. */
export class BaseNameGroup2 extends NamePlate {
  #template: GoodsTemp | undefined;

  constructor() {
    super("BaseNameGroup2", nameGroupSkin, CENTRED);
  }

  set goodsTemp(template: GoodsTemp | undefined) {
    // Compared by identity: setting the same template again redraws nothing, and undefined keeps
    // the name and badge already shown.
    if (!template || template === this.#template) return;
    this.#template = template;
    const picture = IconManager.getNameIconByTemp(template);
    if (picture) this.setNameIcon(picture);
    else this.setNameLab(template.name);
    this.setQuality(template.qua);
  }

  hideQua(): void {
    this.hideQuaImg();
  }
}

/** On a shorter plate. */
export class BaseNameGroup3 extends NamePlate {
  constructor() {
    super("BaseNameGroup3", shortNameGroupSkin, COMPACT);
  }
}

/** For legendary shikigami. */
export class BaseNameGroup4 extends NamePlate {
  constructor() {
    super("BaseNameGroup4", longNameGroupSkin, LEGENDARY);
  }

  /** Without a quality it plays the stored one again. */
  override setQuality(quality = 0): void {
    // The stored quality starts at 0, so before one is given this still ends in hiding the still
    // badge. No offset is passed on.
    super.setQuality(quality || this.qua);
  }
}

/** For names without a picture, which `setNameLab` writes. */
export class BaseNameGroup5 extends BaseNameGroup {
  constructor() {
    super("BaseNameGroup5");
  }
}

export const nameGroup = builder(BaseNameGroup);
export const goodsNameGroup = builder(BaseNameGroup2);
export const shortNameGroup = builder(BaseNameGroup3);
export const legendNameGroup = builder(BaseNameGroup4);
export const writtenNameGroup = builder(BaseNameGroup5);
