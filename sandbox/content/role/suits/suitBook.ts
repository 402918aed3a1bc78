import { RowBook } from "@sandbox/content/advance/shared/RowBook";
import type { Tone } from "@sandbox/content/art/color";
import type { Subject } from "@sandbox/content/art/icon";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { type Content, defineContent, rowsBy } from "@sandbox/content/build/defineContent";
import { attributeRecord } from "@sandbox/content/core/attributeRecord";
import type { GoodsRecipe } from "@sandbox/content/core/goods/defineGoods";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { gradeOf } from "@/core/goods/goodsKinds";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { SUIT_LOTTERY_JUMP } from "@/draw/universe/protocol";
import { RecipeKind } from "@/items/compose/rules";
import { SourceJump } from "@/items/tips/protocol";
import type { DropTemp } from "@/world/drops/rules";

/** The first piece of a part is found; the others are made of it, which the tip of a piece tells in words. */
const FOUND = { jumpid: String(SourceJump.Road), outsrc: "关卡挂机掉落" };
const MADE = { outsrc: "由低一阶的部件提升" };

/** The recipe that makes a piece has the piece's id, and the one that decomposes it lies this far above. */
const DECOMPOSE_OFFSET = 100;

/** Gathers the rows of some suits, with their recipes and what falls for them on the road. */
export class SuitBook extends RowBook {
  readonly drops: DropTemp[] = [];

  /** @param camp The go-to link to a camp that gives it. */
  addMaterial(material: Omit<GoodsRecipe, "art" | "qua">, subject: Subject, tone: Tone, camp?: number): void {
    const jumpid = [SourceJump.Road, ...(camp ? [camp] : []), SUIT_LOTTERY_JUMP].join();
    this.goods.push({ jumpid, qua: 5, ...material, art: goodsIcon(subject, tone) });
  }

  addPiece(piece: GoodsRecipe, attrs: AttrValues, yields: GoodsAmount): void {
    const { tid } = piece;
    const record = attributeRecord(attrs);
    this.attrtemp[tid] = record;
    const source = gradeOf(tid) === 1 ? FOUND : MADE;
    this.goods.push({ ...source, ...piece, p1: tid, p2: record.attrcap, resolve: 1 });
    const recipe = { mtype: RecipeKind.Decompose, nmat: tid, mat1: yields.tid, ct1: yields.count, p2: 1 };
    this.recipes.push({ ...recipe, id: tid + DECOMPOSE_OFFSET });
  }

  override get content(): Content {
    return defineContent(super.content, { tables: { droptemp: rowsBy("id", this.drops) } });
  }
}
