import { costOf, numberGroupsOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { asManyAsFit, type CountOf, NO_SUCH_THING, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { type MaybeAttrs, scaleAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { SkgmType } from "../../model/protocol";
import { skgmFormulas } from "../formulas";
import { grownAttrs, totalPower } from "./grownAttrs";
import { type Feeding, RoyalSoulState } from "./RoyalSoulState";

/** What a piece gives of its attributes until its card is owned. */
const SHARE_WITHOUT_CARD = 0.1;

const cardOf = (piece: UpgradeTemp): number => Number(piece.p3);
export const piecesOf = (card: number): UpgradeTemp[] =>
  rowsOf(SkgmType.Artifact).filter((piece) => cardOf(piece) === card);

/** The artifacts: a card has up to four pieces, which form a suit. A piece's `p2` is its suit, and `p3` its card. */
export class ArtifactState extends RoyalSoulState {
  /** The grade of a piece; 0 for one that is not activated. */
  getSuitStarByType(piece: number): number {
    return this.treasureInfo[piece] ?? 0;
  }

  /** A piece's `p5` is "stars,cap|…", rising; the stars are those of its card, with the awake stars. */
  getSkgItemMaxGrade(piece: UpgradeTemp): number {
    if (!piece.p5) return piece.maxgrade;
    const stars = this.starTotalOf(piece);
    return numberGroupsOf(piece.p5).findLast(([least = 0]) => least <= stars)?.[1] ?? 0;
  }

  /** The stars of its card that raise a piece's cap next; 0 when none do. */
  starsForNextCap(piece: UpgradeTemp): number {
    const stars = this.starTotalOf(piece);
    return numberGroupsOf(piece.p5).find(([least = 0]) => least > stars)?.[0] ?? 0;
  }

  /** Whether no feeding and no star of its card can raise the piece any more. */
  isPieceGrown(piece: UpgradeTemp): boolean {
    return this.getSuitStarByType(piece.sonType) >= this.getSkgItemMaxGrade(piece) && !this.starsForNextCap(piece);
  }

  artifactFeeding(piece: number): Feeding {
    const need = skgmFormulas.getSkgmUpCost(this.getSuitStarByType(piece));
    return { fed: this.fedParts.artifacts[piece] ?? 0, need };
  }

  /** A piece grows without its card too, but only as far as the card's stars let it. */
  artifactVerdict(piece: UpgradeTemp | undefined, countOf: CountOf): Verdict {
    if (!piece) return NO_SUCH_THING;
    const grade = this.getSuitStarByType(piece.sonType);
    if (grade >= this.getSkgItemMaxGrade(piece)) {
      const stars = this.starsForNextCap(piece);
      return stars ? refused("shikigami146", stars) : refused("shikigami41");
    }
    const { tid } = costOf(piece);
    if (countOf(tid) === 0) return refused(grade > 0 ? "public099" : "turnsuit_3");
    const { fed, need } = this.artifactFeeding(piece.sonType);
    return asManyAsFit(tid, need - fed, countOf);
  }

  /** The suit of a card; 0 when it has none. */
  getArtifactSonByGodSon(card: number): number {
    return Number(piecesOf(card)[0]?.p2 ?? 0);
  }

  /** Whether any piece of the card is activated. */
  treasureIsAct(card: number): boolean {
    return piecesOf(card).some(({ sonType }) => this.getSuitStarByType(sonType) > 0);
  }

  /** The grade of a suit. */
  getSuitBygrade(suit: number): number {
    return this.reachedSuitRows(suit).length;
  }

  /** The power of a piece. */
  getFightBystar(piece: number): number {
    return totalPower(this.pieceAttrs(rowOf(SkgmType.Artifact, piece)));
  }

  /** The power of a suit's effects. */
  getFightBygrade(suit: number): number {
    return totalPower(this.suitAttrs(suit));
  }

  /** The power of a card's pieces and suit. */
  getGodWareCapBySub(card: number): number {
    const pieces = piecesOf(card).flatMap((piece) => this.pieceAttrs(piece));
    return totalPower(pieces) + this.getFightBygrade(this.getArtifactSonByGodSon(card));
  }

  override allAttrs(): MaybeAttrs[] {
    return [
      ...super.allAttrs(),
      ...rowsOf(SkgmType.Artifact).flatMap((piece) => this.pieceAttrs(piece)),
      ...rowsOf(SkgmType.ArtifactSuit).flatMap(({ sonType }) => this.suitAttrs(sonType)),
    ];
  }

  /** What a piece is worth at a grade to the owner of its card: its attributes, and its element's damage. */
  pieceWorth(piece: UpgradeTemp, grade: number): MaybeAttrs[] {
    return [piece.attrid, piece.attrid2].map((base) => grownAttrs(base, grade, skgmFormulas.shikigamiArtifactAttr));
  }

  private pieceAttrs(piece: UpgradeTemp | undefined): MaybeAttrs[] {
    if (!piece) return [];
    const [own, element] = this.pieceWorth(piece, this.getSuitStarByType(piece.sonType));
    return this.getStarByType(cardOf(piece)) > 0 ? [own, element] : [own && scaleAttrs(own, SHARE_WITHOUT_CARD)];
  }

  /** The stars of a piece's card, with those of its awakening. */
  private starTotalOf(piece: UpgradeTemp): number {
    return this.getStarByType(cardOf(piece)) + this.getAwakeStar(cardOf(piece));
  }

  /** A grade gives either a passive skill, whose effect is the row's further record, or attributes. */
  private suitAttrs(suit: number): MaybeAttrs[] {
    return this.reachedSuitRows(suit).map(({ skillid, attrext, attrid2 }) =>
      grownAttrs(skillid ? attrext : attrid2, 1),
    );
  }

  /** A suit has a row for each grade, whose `p2` is the grade that all its pieces need. */
  private reachedSuitRows(suit: number): UpgradeTemp[] {
    const first = rowOf(SkgmType.ArtifactSuit, suit);
    if (!first?.p5) return [];
    const lowest = Math.min(...numbersOf(first.p5).map((piece) => this.getSuitStarByType(piece)));
    const rows = Array.from({ length: first.maxgrade }, (_, index) => rowOf(SkgmType.ArtifactSuit, suit, index + 1));
    return rows.flatMap((row) => (row && Number(row.p2) <= lowest ? row : []));
  }
}
