/*
 * Answers what one player wears in a step suit, which parts can go up, which gates are open and
 * what the suit gives. Pieces, counts, level and floors are asked of the owner on each call, while
 * quench and cast grades sit in the record and are read through two PartTracks. The step of a part
 * is not stored at all: it is the grade of the piece worn there. Questions by tab therefore go to
 * a track for quenching and casting, and to the worn pieces for stepping, which has no track.
 */
import { type MaybeAttrs, scaleAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import { asNumberRows } from "@/core/config/configParsers";
import type { ForgeTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { BagType } from "@/core/goods/BagType";
import { bestSpare } from "@/core/goods/bestSpares";
import { pieceId } from "@/core/goods/goodsKinds";
import { equipmentAttrs, wearFault } from "@/core/goods/rules";
import { firstRecipes, getGodSuitComposeByMat } from "@/items/compose/setRecipes";
import { CampType } from "@/pve/campaign/camps";
import { type StepSuitRecord, SuitRows, SuitTab } from "../protocol";
import { gradeOf, type Piece, piecesOf, type SuitOwner } from "../SuitOwner";
import type { StepFamily } from "./families";
import { godCastAttr, godQuenChingAttr } from "./formulas";
import { PartTrack } from "./PartTrack";

/** So many floors of the family's campaign of that number, counted from 1. */
export interface Gate {
  camp: number;
  floors: number;
  passed: boolean;
}

const configRows = (name: string) => asNumberRows(TemplateManager.getConfigText(name));

/** One player's god, Qisha or Pojun suit, as the screens, the red dots and the server all judge it. */
export class StepSuit {
  readonly quench: PartTrack;
  readonly cast: PartTrack;

  constructor(
    readonly family: StepFamily,
    private readonly owner: SuitOwner,
    readonly record: StepSuitRecord,
  ) {
    this.quench = new PartTrack(owner, {
      type: family.quenchType,
      // Passed as a function, so the track can pick up a quench object that was replaced inside
      // the record.
      record: () => record.quench,
      scale: godQuenChingAttr,
      accepts: () => true,
    });
    this.cast = new PartTrack(owner, {
      type: family.castType,
      record: () => record.cast,
      scale: godCastAttr,
      // A part has to wear a piece of step 1 or more before it can be cast; quenching has no such
      // condition.
      accepts: (part) => this.getStepLvByType(part) > 0,
    });
  }

  // Pieces

  wornPiece(part: number): Piece | undefined {
    return piecesOf(this.owner, this.family.bag, part)[0];
  }

  /** The goods id of the worn piece, or of the first piece of an empty part. */
  shownPiece(part: number): number {
    return this.wornPiece(part)?.tid ?? pieceId(part, 1);
  }

  getStepLvByType(part: number): number {
    return gradeOf(this.wornPiece(part));
  }

  /**
   * Spares that wearFault objects to at the player's level are dropped first, so a high piece the
   * player cannot wear yet does not hide a lower one that fits.
   */
  getBetterGodSuitEquip(part: number): Piece | undefined {
    const spares = piecesOf(this.owner, BagType.Equipment, part).filter(({ tid }) => this.canWear(tid));
    return bestSpare(spares, this.wornPiece(part));
  }

  pieceAttrs(): MaybeAttrs[] {
    return this.owner.piecesIn(this.family.bag).map(equipmentAttrs);
  }

  // Stepping up

  get topStep(): number {
    // The row of the left line speaks for both columns. Without that row the top is 0, and each
    // part then counts as having reached it.
    return this.lineRow(this.family.lines[0])?.maxgrade ?? 0;
  }

  get isAtTopStep(): boolean {
    return this.family.parts.every((part) => this.getStepLvByType(part) >= this.topStep);
  }

  /** The recipe that steps the part up, or that starts an empty one. Nothing at the end of its chain. */
  getCompTempByTpye(part: number): ForgeTemp | undefined {
    const worn = this.wornPiece(part);
    // The worn piece is itself a material of the next recipe, so the chain is followed by looking
    // up what it can be made into.
    if (worn) return getGodSuitComposeByMat(worn.tid)[0];
    const { firstPieceConfig, parts } = this.family;
    return TemplateManager.getComposeTempById(firstRecipes(firstPieceConfig, parts)(part));
  }

  /** @param betterCounts Whether putting on a better piece counts as a step. */
  canStep(part: number, betterCounts = false): boolean {
    // What blocks a step is checked before what pays for it: no recipe, a product the player
    // cannot wear or a closed gate gives false even with betterCounts. With a step 2 piece and a
    // price of 20, a stock of 19 fails and 20 passes, while a step 3 spare passes without material
    // if betterCounts is set.
    const recipe = this.getCompTempByTpye(part);
    if (!recipe || !this.canWear(recipe.nmat) || !this.partGate(part).passed) return false;
    if (betterCounts && this.getBetterGodSuitEquip(part)) return true;
    // An empty part is not paid for in material: its first piece must already be in the player's
    // hands.
    if (!this.wornPiece(part)) return this.owner.countOf(recipe.nmat) > 0;
    return this.owner.countOf(recipe.mat2 ?? 0) >= (recipe.ct2 ?? 0);
  }

  /** The recipes that one key makes: the lowest parts first, as far as the shared material goes. */
  getAllStepTypeVec(): number[] {
    // toSorted works on a copy, which leaves the family's display order alone. Equal steps are
    // ordered by son type.
    const parts = this.family.parts.toSorted((a, b) => this.getStepLvByType(a) - this.getStepLvByType(b) || a - b);
    const lowest = this.getCompTempByTpye(parts[0] ?? 0);
    if (!lowest) return [];
    let budget = this.owner.countOf(lowest.mat2 ?? 0);
    return parts.flatMap((part) => {
      const { id = 0, ct2: price = 0 } = this.getCompTempByTpye(part) ?? {};
      // canStep compares each price with the whole stock, so the running budget is what stops two
      // parts from counting the same material. With 50 in stock and three prices of 20, two
      // recipes come out and 10 remain. A part that costs too much is passed over, and a cheaper
      // one after it can still be taken.
      if (this.getStepLvByType(part) >= this.topStep || !this.canStep(part) || price > budget) return [];
      budget -= price;
      return id;
    });
  }

  // Gates

  /** A part without a row never opens. */
  partGate(part: number): Gate {
    // A row holds the son type, the campaign number and the floors, in that order.
    const row = configRows(this.family.gateConfig).find(([sonType]) => sonType === part);
    return row ? this.gate(row[1], row[2]) : { camp: 0, floors: 0, passed: false };
  }

  tabGate(tab: SuitTab): Gate {
    const [quench, cast] = configRows("GOD_EQUIP_CAST_LIMIT");
    // Stepping has no limits of its own, so gate falls back to 0 floors, which a floor count of 0
    // already meets.
    const limits = { [SuitTab.Step]: undefined, [SuitTab.Quench]: quench, [SuitTab.Cast]: cast };
    return this.gate(limits[tab]?.[0], limits[tab]?.[1]);
  }

  // Suit lines

  lineRow(line: number): UpgradeTemp | undefined {
    return UpgradeTempCate.getTempByParams(SuitRows.Lines, line, 1);
  }

  getLineByEquipType(part: number): number {
    const [left, right] = this.family.lines;
    // Parts alternate between the columns: index 0 is left, 1 right, 2 left. A part outside the
    // family has index -1, and as -1 % 2 is not 0 it would be put on the right line.
    return this.family.parts.indexOf(part) % 2 === 0 ? left : right;
  }

  partsOfLine(line: number): number[] {
    return this.family.parts.filter((part) => this.getLineByEquipType(part) === line);
  }

  getSuitGradeByLine(line: number): number {
    // A line is as good as its weakest part: steps 3, 3, 2, 3, 3 give grade 2, and one empty part
    // brings it to 0.
    return this.lowestOf(line, (part) => this.getStepLvByType(part));
  }

  getCastLineGradeBySub(line: number): number {
    return this.lowestOf(line, (part) => this.gradeOn(SuitTab.Cast, part));
  }

  /**
   * The grade defaults to what the line has now; passing another one gives the attributes the line
   * would have at that grade.
   */
  lineAttrs(line: number, grade = this.getSuitGradeByLine(line)): MaybeAttrs {
    const base = TemplateManager.getAttriTempsById(this.lineRow(line)?.attrid);
    return base && scaleAttrs(base, grade);
  }

  // Tabs

  trackOf(tab: SuitTab): PartTrack | undefined {
    return { [SuitTab.Step]: undefined, [SuitTab.Quench]: this.quench, [SuitTab.Cast]: this.cast }[tab];
  }

  gradeOn(tab: SuitTab, part: number): number {
    const track = this.trackOf(tab);
    return track ? track.gradeOf(track.subOf(part)) : this.getStepLvByType(part);
  }

  /** Whether the player can do something for the part on that tab. */
  canRaiseOn(tab: SuitTab, part: number): boolean {
    const track = this.trackOf(tab);
    return track ? track.canRaise(track.subOf(part)) : this.canStep(part, true);
  }

  canRaiseAnyOn(tab: SuitTab): boolean {
    return this.tabGate(tab).passed && this.family.parts.some((part) => this.canRaiseOn(tab, part));
  }

  getCapByTabType(tab: SuitTab): number {
    const track = this.trackOf(tab);
    if (track) return track.record.cap;
    // The line attributes are added on top of the recorded step power here, whereas a track's
    // recorded power is returned as it is.
    return this.record.step.cap + sumAttrs(this.family.lines.map((line) => this.lineAttrs(line))).attrcap;
  }

  private canWear(tid: number): boolean {
    return !wearFault(TemplateManager.getGoodsTempsById(tid), this.owner.level());
  }

  private lowestOf(line: number, measure: (part: number) => number): number {
    const grades = this.partsOfLine(line).map(measure);
    // Math.min without arguments is Infinity, hence the explicit 0 for a line without parts.
    return grades.length > 0 ? Math.min(...grades) : 0;
  }

  private gate(camp = 0, floors = 0): Gate {
    const camps = TemplateManager.getRows("camptemp").filter(
      ({ type, sp3 }) => type === CampType.Suit && Number(sp3) === this.family.campKind,
    );
    // Campaigns count from 1 and the array from 0, so camp 2 is camps[1]. Camp 0 or a number past
    // the end finds no row and asks the owner about id 0.
    return { camp, floors, passed: this.owner.floorsOf(camps[camp - 1]?.tid ?? 0) >= floors };
  }
}
