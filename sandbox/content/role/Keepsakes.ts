import type { AttributeTemp, ForgeTemp, UpgradeTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { BagJump } from "@/items/bag/BagTab";
import { SmeltGoods } from "@/items/bag/rules";
import { RecipeKind } from "@/items/compose/rules";
import { SourceJump } from "@/items/tips/protocol";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import type { Picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { type Content, defineContent, rowsBy } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { defineGoods, type GoodsRecipe } from "../core/goods/defineGoods";
import { upgradeId, upgradeTrack } from "../core/upgradeTrack";
import { ComposeCategory } from "../items/recipeIds";
import { COINS_PER_QUALITY, surplusOf } from "../items/surplus";

/** The group is also its worth: 0 for the usual ones. */
export type Look = [name: string, subject: Subject, tone: Tone, group: number];

/** One kind of thing that players adorn themselves with, such as head frames. */
export interface KeepsakeKind {
  masType: number;
  word: string;
  /** The ids of its tokens are this and the son type. */
  firstGoods: number;
  /** The group of its recipes. */
  sub: number;
  /** The go-to link to where it is chosen. */
  jump?: number;
}

const TOP_GRADE = 5;
/** From the recipe that composes a token to the one that takes it apart. */
const DECOMPOSE_ID = 1000;
const COMPOSED = { outsrc: "背包合成", jumpid: String(BagJump.Compose) };
const FOUND = { outsrc: "挂机偶得", jumpid: String(SourceJump.Road) };

/** Collects the grades of keepsakes, the tokens that raise them, the recipes for those and the names of the kinds. */
export class Keepsakes {
  private readonly rows: UpgradeTemp[] = [];
  private readonly attrtemp: Record<number, AttributeTemp> = {};
  private readonly tokens: GoodsRecipe[] = [];
  private readonly recipes: ForgeTemp[] = [];
  private readonly texts: Record<string, string> = {};

  /** The one that everybody has. */
  addPlain(masType: number, sonType: number, name: string): void {
    this.rows.push(...upgradeTrack({ masType, sonType, maxgrade: 1 }, () => ({ name, desc: "初入仙途即可拥有" })));
  }

  addTrack(masType: number, sonType: number, [name, , , group]: Look, terms: Partial<UpgradeTemp>): void {
    const strength = group + 1;
    const track = upgradeTrack({ masType, sonType, maxgrade: TOP_GRADE }, (grade) => {
      const attrid = upgradeId(masType, sonType, grade);
      this.attrtemp[attrid] = attributeRecord({ hp: 200 * strength * grade, atk: 10 * strength * grade });
      return { name, attrid, p6: group, p7: 1, sort: sonType, ...terms };
    });
    this.rows.push(...track);
  }

  /** A keepsake whose tokens are composed in the bag. */
  addComposed(kind: KeepsakeKind, sonType: number, look: Look, art: Picture, terms?: Partial<UpgradeTemp>): void {
    const [name, , , group] = look;
    const strength = group + 1;
    const nmat = this.addWithToken(kind, sonType, look, goodsIcon(art, look[2]), terms, COMPOSED);
    const cost = { mat1: SmeltGoods.essence, ct1: 40 * strength, mat4: Currency.gold, ct4: 20_000 * strength };
    const place = { p1: ComposeCategory.Others, p2: kind.sub };
    this.recipes.push({ id: nmat, mtype: RecipeKind.Compose, name, nmat, ...place, ...cost });
  }

  /** One that nobody hears of before its token turns up on the road. Answers the token, which has yet to fall there. */
  addSecret(kind: KeepsakeKind, sonType: number, look: Look, art: Picture, terms?: Partial<UpgradeTemp>): number {
    return this.addWithToken(kind, sonType, look, goodsIcon(art, look[2]), { ...terms, hide: 1 }, FOUND);
  }

  private addWithToken(
    { masType, word, firstGoods, sub, jump }: KeepsakeKind,
    sonType: number,
    look: Look,
    art: Picture,
    terms: Partial<UpgradeTemp> | undefined,
    sources: Pick<GoodsRecipe, "outsrc" | "jumpid">,
  ): number {
    const [name, , , group] = look;
    const tid = firstGoods + sonType;
    const surplus = surplusOf(tid, COINS_PER_QUALITY * (4 + group), { masType, sonType, maxgrade: TOP_GRADE });
    this.recipes.push({ ...surplus, id: tid + DECOMPOSE_ID });
    Object.assign(this.texts, { [`smelting47_${sub}`]: word, [`show_type_${masType}`]: word });
    this.addTrack(masType, sonType, look, { cost: String(tid), ...terms });
    this.tokens.push({
      tid,
      name,
      qua: 4 + group,
      desc: `可激活或升级${word}“${name}”。满级之后，余下的可以分解。`,
      resolve: 1,
      masttype: masType,
      sontype: sonType,
      p1: masType,
      fucjumpid: jump,
      ...sources,
      art,
    });
    return tid;
  }

  get content(): Content {
    const tables = {
      upgradetemp: rowsBy("tid", this.rows),
      attrtemp: this.attrtemp,
      forgetemp: rowsBy("id", this.recipes),
    };
    return defineContent(defineGoods(this.tokens), { tables, texts: this.texts });
  }
}
