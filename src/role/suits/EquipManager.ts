import { App } from "@/core/App";
import type { ForgeTemp } from "@/core/config/rows";
import { BagType } from "@/core/goods/BagType";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { isopen, whyClosed } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { singleton } from "@/core/utils/singleton";
import type { RecipeTree } from "@/items/compose/ComposeManager";
import { wornBagsOf } from "@/items/compose/rules";
import type { Line } from "./luohou/lines";
import { SuitLine } from "./luohou/SuitLine";
import { emptyNewGodSuit, emptyStepSuit, type Grades, type SuitTab } from "./protocol";
import type { SuitOwner } from "./SuitOwner";
import { GOD_SUIT, POJUN_SUIT, QISHA_SUIT } from "./steps/families";
import { StepSuit } from "./steps/StepSuit";

const player: SuitOwner = {
  level: () => App.playerVo.grade,
  piecesIn: (bag) => App.goods.getGoodsListByBagType(bag),
  countOf: (tid) => App.goods.getCountByTId(tid),
  floorsOf: (campId) => App.campaign.suitInfo.pd[campId] ?? 0,
};

/** The set equipment that is worn in bags of its own (`App.equip`): three step families and the new god suit. */
export class EquipManager {
  readonly god = new StepSuit(GOD_SUIT, player, emptyStepSuit());
  readonly qisha = new StepSuit(QISHA_SUIT, player, emptyStepSuit());
  readonly pojun = new StepSuit(POJUN_SUIT, player, emptyStepSuit());

  // The records into which the pushes merge.
  readonly godSuitCast = this.god.record.step;
  readonly quenChingData = this.god.record.quench;
  readonly suitCastData = this.god.record.cast;
  readonly qishaInfo = this.qisha.record;
  readonly pojunInfo = this.pojun.record;
  readonly newGodSuitInfo = emptyNewGodSuit();

  /** By tab type and part, the grade shown last, so that reopening the screen replays no activation. */
  readonly godSuitGradeDict: Record<SuitTab, Grades> = { 1: {}, 2: {}, 3: {} };
  /** The tab now shown: 1 to 3 the god, Qisha and Pojun suits, 4 and 5 the first lines of the new god suit. */
  curPage = 1;
  /** By page, the part last chosen for quenching. */
  readonly curTypeArr: Record<number, number> = {};

  static get instance(): EquipManager {
    return singleton(EquipManager);
  }

  // Step families

  get stepSuits(): StepSuit[] {
    return [this.god, this.qisha, this.pojun];
  }

  suitIn(bag: number = BagType.WornGodSuit): StepSuit {
    return this.stepSuits.find(({ family }) => family.bag === bag) ?? this.god;
  }

  /** Why nothing of a step family's part can be worn yet; nothing when it can, or is no such part. */
  whyPartClosed(part: number): string | undefined {
    const suit = this.stepSuits.find(({ family }) => family.parts.includes(part));
    if (!suit) return undefined;
    if (!isopen(suit.family.switchId, false)) return whyClosed(suit.family.switchId);
    const { passed, camp, floors } = suit.partGate(part);
    return passed ? undefined : Language.getString("godsuit44_1", camp, floors);
  }

  getSuitGradeByLine(line: number, bag?: number): number {
    return this.suitIn(bag).getSuitGradeByLine(line);
  }

  /** For an empty part, a display record of its first piece. */
  getGoodsInfoByType(part: number, bag?: number): GoodsInfo {
    return new GoodsInfo(this.suitIn(bag).shownPiece(part), 1);
  }

  // The new god suit

  line(line: Line): SuitLine {
    return new SuitLine(line, player, this.newGodSuitInfo);
  }

  getNGSuitSkillGrade(line: Line): number {
    return this.line(line).skillGrade;
  }

  /** The spare pieces of a line, in bag order. */
  getCurrSuitEquipByType(line: Line): GoodsInfo[] {
    const { spareBag, parts } = this.line(line);
    const isOfLine = ({ sonType }: GoodsInfo) => parts.some(({ partType }) => partType === sonType);
    return App.goods.getGoodsListByBagType(spareBag).filter((piece) => piece.templateInfo && isOfLine(piece));
  }

  /** The compose recipes of a line: the groups whose products are worn in its bag. */
  recipesOf(line: Line): RecipeTree {
    const { wornBag } = this.line(line);
    const isOfLine = (recipe: ForgeTemp) => wornBagsOf(recipe).includes(wornBag);
    const groups = Object.entries(App.compose.getNGSuitSortEquipCompose());
    return Object.fromEntries(groups.filter(([, subs]) => Object.values(subs).flat().some(isOfLine)));
  }
}
