import { TemplateManager } from "@/core/config/TemplateManager";
import { sonTypeOf } from "@/core/goods/goodsKinds";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { GoodsRecord } from "@/core/goods/protocol";

export type Piece = Readonly<GoodsRecord>;

/** What the rules of the suits ask about a player. Client and server each answer from their own records. */
export interface SuitOwner {
  level(): number;
  piecesIn(bag: number): readonly Piece[];
  countOf(tid: number): number;
  /** The floors cleared in a suit campaign. */
  floorsOf(campId: number): number;
}

const GRADES_PER_KIND = 100;

/** An empty part counts as grade 0. */
export const gradeOf = (piece: Piece | undefined): number => (piece ? piece.tid % GRADES_PER_KIND : 0);

export const canPay = (owner: SuitOwner, cost: GoodsAmount | undefined): boolean =>
  cost !== undefined && owner.countOf(cost.tid) >= cost.count;

export function piecesOf(owner: SuitOwner, bag: number, part: number): Piece[] {
  return owner.piecesIn(bag).filter(({ tid }) => sonTypeOf(tid) === part);
}

export const pieceName = (tid: number): string => TemplateManager.getGoodsTempsById(tid)?.name ?? "";
