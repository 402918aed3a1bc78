import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp } from "@/core/config/rows";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { fillPlaceholders } from "@/core/text/Language";
import { singleton } from "@/core/utils/singleton";
import { type BodyEquip, type BodySkills, ROAD_HINTS, type RoadRecord, type TrainingRecord } from "./protocol";
import { equipGrade, equipVerdict, magicVerdict, piecesAt, starVerdict } from "./rules/bodyEquip";
import { groupVerdict, skillVerdict } from "./rules/bodySkills";
import { raisedCoins, roadPrivilege } from "./rules/privilege";
import { advanceVerdict } from "./rules/training";

const heldCount = (tid: number): number => App.goods.getCountByTId(tid);
const rebirthGrade = (): number => App.player.revolveLifeInfo.grade;

/** The player's progress on the fairy road (`App.fairyroad`). */
export class FairyRoadManager {
  readonly roadStepInfo: RoadRecord = { type: 0, step: 0, bought: false };
  readonly upstepInfo: TrainingRecord = { grade: 0, exp: 0 };
  readonly skillInfo: BodySkills = {};
  readonly equipInfo: BodyEquip = { grades: {}, magic: {}, star: 0 };

  static get instance(): FairyRoadManager {
    return singleton(FairyRoadManager);
  }

  get fairyRoadStep(): number {
    return this.roadStepInfo.step;
  }

  /** 1 or 2; 0 until the player has joined. */
  get fairyRoadType(): number {
    return this.roadStepInfo.type;
  }

  get upstepGrade(): number {
    return this.upstepInfo.grade;
  }

  get upstepExp(): number {
    return this.upstepInfo.exp;
  }

  /** Whether the road's privilege is bought. */
  get buyState(): boolean {
    return this.roadStepInfo.bought;
  }

  get privilege(): PrivilegeTemp | undefined {
    return roadPrivilege();
  }

  /** What a mode of the road pays to this player. */
  withPrivilege(goods: GoodsAmount[]): GoodsAmount[] {
    return this.buyState ? raisedCoins(goods) : goods;
  }

  /** The same where a preview names the prize. */
  prizeOf(preview: string | undefined): GoodsAmount[] {
    return this.withPrivilege(previewGoods(preview));
  }

  getSkillGradeByType(sonType: number): number {
    return this.skillInfo[sonType] ?? 0;
  }

  getEquipGradeByType(sonType: number): number {
    return equipGrade(this.equipInfo, sonType);
  }

  getEquipAttrsByType(sonType: number): readonly number[] {
    return this.equipInfo.magic[sonType] ?? [];
  }

  getEquipStarGrade(): number {
    return this.equipInfo.star;
  }

  /** How many pieces have at least this grade. */
  getReachGradeCount(grade: number): number {
    return piecesAt(this.equipInfo, grade);
  }

  // What can be done now

  readonly can = {
    advance: () => advanceVerdict(this.roadStepInfo, this.upstepInfo, heldCount),
    raiseEquip: (piece: Parameters<typeof equipVerdict>[1]) => equipVerdict(this.equipInfo, piece, heldCount),
    enchant: (piece: Parameters<typeof magicVerdict>[1], slot: number) =>
      magicVerdict(this.equipInfo, piece, slot, heldCount),
    raiseStar: () => starVerdict(this.equipInfo),
    enterGroup: (group: Parameters<typeof groupVerdict>[0]) => groupVerdict(group, rebirthGrade()),
    raiseSkill: (skill: Parameters<typeof skillVerdict>[0]) =>
      skillVerdict(skill, this.skillInfo, rebirthGrade(), heldCount),
  };

  /** What the road still holds for the player, for the bubble beside its button. */
  getFairyRoadBtnTips(): string[] {
    const rows = PrivilegeTempCate.instance.getMasTypeTempByMas(ROAD_HINTS) ?? [];
    return rows
      .toSorted((a, b) => Number(b.p1 ?? 0) - Number(a.p1 ?? 0))
      .filter(isHintDue)
      .map(({ desc = "", p2 }) => fillPlaceholders(desc, [PrivilegeHelp.getCondProValue(Number(p2 ?? 0))]));
  }
}

/** A hint stands from its first two conditions until its third is reached. */
function isHintDue(row: PrivilegeTemp): boolean {
  const isMet = (type?: number, value = 0) => !type || PrivilegeHelp.checkReachByCondType(type, value, row);
  const isDone = row.condictionType2 !== undefined && isMet(row.condictionType2, row.condictionValue2);
  return isMet(row.condictionType, row.condictionValue) && isMet(row.condictionType1, row.condictionValue1) && !isDone;
}
