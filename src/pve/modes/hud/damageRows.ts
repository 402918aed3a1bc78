/*
 * Draws the rows of three lists: a narrow damage ranking, a large one with heads, and a table of
 * damage in all and per second. Each renderer hands its skin to the base class and fills the parts
 * in `dataChanged`, where it also resets what an earlier entry may have left. Both rankings take
 * the place from `itemIndex` and not from the entry, so their entries must arrive in order.
 */
import { hpBarArt } from "@/battle/hud/hudArt";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, group, image, type PartsOf, row, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { placeMark } from "@/social/ranks/kit/PlaceMark";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  caption,
  colors,
  heading,
  highlightPlate,
  ONE_LINE,
  outlinedText,
  rowPlate,
  spacing,
  valueText,
} from "@/widgets/theme";
import type { DamageRankEntry } from "@/world/map/protocol";

/** On these maps the boss is the best fighter's. */
const OWNED_BY_THE_BEST = [65, 15, 103];
const LINE = { ...ONE_LINE, size: 15 } as const;

const damageRankItemSkin = skin("DamageRankItemSkin", () => {
  const rankTxt = outlinedText({ ...LINE, width: 30 });
  // Shares its cell of 30 with the rank number, and `dataChanged` shows one or the other.
  const ownerImg = image(hpBarArt("hp_reward"), { horizontalCenter: 0, verticalCenter: 0, visible: false });
  const nameTxt = outlinedText({ ...LINE, width: 118, textAlign: "left" });
  const damageTxt = outlinedText({ ...LINE, width: 70, textAlign: "right" });
  return {
    root: row({ height: 22, gap: spacing.xs }, group({ width: 30 }, rankTxt, ownerImg), nameTxt, damageTxt),
    parts: { rankTxt, ownerImg, nameTxt, damageTxt },
  };
});

/** A narrow line of a ranking: the place, the name and the damage, with the player's own in blue. */
export class NewDamageRankItem extends BaseItemRenderer<DamageRankEntry, PartsOf<typeof damageRankItemSkin>> {
  constructor() {
    super(damageRankItemSkin);
    this.touchEnabled = false;
  }

  protected override dataChanged({ u, n, s }: DamageRankEntry): void {
    const { rankTxt, ownerImg, nameTxt, damageTxt } = this.parts;
    // Only the first row can have the sign, and only on the listed scene types. There row 0 shows
    // the sign with no number and row 1 shows "2"; elsewhere row 0 shows "1".
    ownerImg.visible = this.itemIndex === 0 && OWNED_BY_THE_BEST.includes(App.scene.sceneType);
    rankTxt.text = ownerImg.visible ? "" : String(this.itemIndex + 1);
    nameTxt.text = n;
    damageTxt.text = NumberUtil.getDamageString(s);
    const textColor = u === App.playerVo.uid ? colors.link : colors.text;
    // Set for others too, so that a row which held the player's own entry loses the blue when it
    // gets another.
    for (const label of [rankTxt, nameTxt, damageTxt]) label.textColor = textColor;
  }
}

const mapDamageRankItemSkin = skin("MapDamageRankItem", () => {
  const place = placeMark();
  const head = personHead({ size: 60 });
  const nameTxt = heading();
  const capTxt = caption();
  const damageTxt = valueText();
  // The middle column takes the width that is left, which keeps the damage at the right edge.
  const root = rowPlate(place, head, column({ flex: 1, gap: spacing.xs }, nameTxt, capTxt), damageTxt);
  return {
    root,
    parts: { place, head, nameTxt, capTxt, damageTxt },
    states: { first: [highlightPlate(root)] },
  };
});

/** A large row of a ranking, with the fighter's head and power. */
export class MapDamageRankItem extends BaseItemRenderer<DamageRankEntry, PartsOf<typeof mapDamageRankItemSkin>> {
  constructor() {
    super(mapDamageRankItemSkin);
  }

  /**
   * An entry may leave out `c` and `s`. As 0 they hide their labels below.
   */
  protected override dataChanged({ u, n, h, f, sex, c = 0, s = 0, v }: DamageRankEntry): void {
    const { place, head, nameTxt, capTxt, damageTxt } = this.parts;
    place.place = this.itemIndex + 1;
    // The empty state takes the highlight away again when a row that was first moves down.
    this.currentState = this.itemIndex === 0 ? "first" : "";
    // Translates the short keys of the entry into those that the head reads.
    head.player = { uid: u, sex, hfrm: f, head: h, svip: v };
    nameTxt.text = n;
    // A free place has neither.
    capTxt.set({ richText: Language.getString("public018", NumberUtil.toString2(c)), visible: c > 0 });
    damageTxt.set({ richText: Language.getString("wushen7", NumberUtil.toString2(s)), visible: s > 0 });
  }
}

/**
 * Fixed widths, 90, 70 and 90, keep the columns of different lines under each other.
 */
const pveDamageItemSkin = skin("PveDamageItem", () => {
  const nameTxt = outlinedText({ ...LINE, width: 90, textAlign: "left" });
  const totalTxt = outlinedText({ ...LINE, width: 70, textAlign: "right" });
  const perSecondTxt = outlinedText({ ...LINE, width: 90, textAlign: "right" });
  return { root: row({ height: 22 }, nameTxt, totalTxt, perSecondTxt), parts: { nameTxt, totalTxt, perSecondTxt } };
});

export interface PveDamage {
  n: string;
  /** In all, and in a second. */
  t: number;
  /**
   * Supplied by whoever fills the list: the row does not work it out from `t`.
   */
  p: number;
}

export class PveDamageItem extends BaseItemRenderer<PveDamage, PartsOf<typeof pveDamageItemSkin>> {
  constructor() {
    super(pveDamageItemSkin);
    this.touchEnabled = false;
  }

  protected override dataChanged({ n, t, p }: PveDamage): void {
    this.parts.nameTxt.text = n;
    this.parts.totalTxt.text = StringUtil.formatNumber_4(t);
    // The number is put into a phrase, which may carry markup, while the total stands alone as
    // plain text.
    this.parts.perSecondTxt.richText = Language.getString("public213", StringUtil.formatNumber_4(p));
  }
}
