/*
 * Answers questions about camps from the configured table alone. The rows are grouped by type
 * once, and the look-ups by kind start from that grouping, many of them narrowing it through
 * `filterCampsByField`. Where one camp is wanted, the first match in the table's order counts, and
 * undefined means that nothing fits.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { CampaignState } from "./CampaignState";
import { type CampTemp, CampType, groupCamps } from "./camps";

const ULTIMATE_BOSSES_PER_TIER = 3;

/** The campaign model's look-ups in the camp table. */
export class CampCatalogue extends CampaignState {
  /**
   * Read while the model is being built, so the table must be loaded before that.
   */
  private readonly _campList = groupCamps(TemplateManager.getRows("camptemp"), "type");

  /** In the table's order. */
  getCampsByType(type: number): readonly CampTemp[] {
    // Callers get the grouped array itself and must copy it before changing it. An unknown type
    // gives an empty list.
    return this._campList[type] ?? [];
  }

  /** By its id, or else by its map's. */
  getCampById(id: number): CampTemp | undefined {
    // The id wins: if 120 is one camp's id and another's map, the first is returned.
    return (
      TemplateManager.getRow("camptemp", id) ?? TemplateManager.getRows("camptemp").find(({ mapid }) => mapid === id)
    );
  }

  filterCampsByField(type: number, field: keyof CampTemp, value: number | string): CampTemp[] {
    // Both sides are compared as text, so 3 also matches "3".
    return this.getCampsByType(type).filter((camp) => String(camp[field]) === String(value));
  }

  getTempByMapidAndType(type: number, mapId: number): CampTemp | undefined {
    return this.filterCampsByField(type, "mapid", mapId)[0];
  }

  getChallengeEnterTid(type: number): number | undefined {
    return this.getCampsByType(type)[0]?.ticket;
  }

  getSkgCampList(suitKind: number): CampTemp[] {
    return this.filterCampsByField(CampType.Suit, "sp3", suitKind);
  }

  getSuitCampAvatar(chapter: number): string | undefined {
    return this.campOfChapter(CampType.Suit, chapter)?.avate;
  }

  getGodAvatar(chapter: number): string | undefined {
    return this.campOfChapter(CampType.God, chapter)?.avate;
  }

  /** By map id, the seconds within which a god camp gives its timed reward. */
  getGodTimeConf(): Record<number, number> {
    return Object.fromEntries(this.getCampsByType(CampType.God).map(({ mapid, limit = 0 }) => [mapid, limit]));
  }

  getOpenCap(chapter: number, type: number = CampType.God): number {
    return this.campOfChapter(type, chapter)?.opencap ?? 0;
  }

  getTimeBossByType(playType: number): CampTemp | undefined {
    return this.filterCampsByField(CampType.TimeBoss, "sp1", playType)[0];
  }

  getTimeSpaceCampVec(playType: number): CampTemp[] {
    return this.filterCampsByField(CampType.TimeSpace, "sp1", playType);
  }

  /** `position` counts from 1. */
  getTimeSpaceCamp(playType: number, position: number): CampTemp | undefined {
    // Position 1 is index 0; a position outside the list gives undefined.
    return this.getTimeSpaceCampVec(playType)[position - 1];
  }

  getUltimateListByFloor(tier: number): CampTemp[] {
    // Tiers count from 1: tier 2 ends at 6 and takes indexes 3 to 5. Tier 0 gives an empty list.
    const end = tier * ULTIMATE_BOSSES_PER_TIER;
    return this.getCampsByType(CampType.UltimateDemon).slice(end - ULTIMATE_BOSSES_PER_TIER, end);
  }

  getMonsterTemp(): readonly CampTemp[] {
    return this.getCampsByType(CampType.Monster);
  }

  getUnrealMonsterCamps(): CampTemp[] {
    return this.campsOfTypes(CampType.UnrealMonster, CampType.GuildUnrealMonster);
  }

  /** By turn. */
  getAllManyBossTempDict(): Record<number, CampTemp[]> {
    // First bosses go in ahead of field bosses. The order matters, as `getSelectedIndex` judges a
    // turn by its first entry.
    return groupCamps(this.campsOfTypes(CampType.FirstFieldBoss, CampType.FieldBoss), "turn");
  }

  getAllVipBossTempDict(): Record<number, CampTemp[]> {
    return groupCamps(this.getCampsByType(CampType.VipBoss), "turn");
  }

  /** By chapter. */
  getActivityDict(): Record<number, CampTemp[]> {
    return groupCamps(this.getCampsByType(CampType.Activity), "chapter");
  }

  getCamTempByChapter(chapter: number): CampTemp[] {
    return this.filterCampsByField(CampType.Activity, "chapter", chapter);
  }

  getBattleTeamExpedCamp(chapter: number): CampTemp | undefined {
    return this.campOfChapter(CampType.WarBandExpedition, chapter);
  }

  /** 0 for no limit. */
  getMinoTaosMazeMaxFloor(): number {
    return Number(this.getCampsByType(CampType.Maze)[0]?.sp8 ?? 0);
  }

  /** The power that the floor after this one asks for. */
  getCapOfFairyStar({ attrid = 0 }: CampTemp, floor: number): number {
    // `attrid` is the base to which the floor is added: 100 and floor 3 read row 103. A missing
    // row asks for 0.
    return TemplateManager.getRow("attrtemp", attrid + floor)?.attrcap ?? 0;
  }

  private campOfChapter(type: number, chapter: number): CampTemp | undefined {
    return this.filterCampsByField(type, "chapter", chapter)[0];
  }

  private campsOfTypes(...types: number[]): CampTemp[] {
    return types.flatMap((type) => this.getCampsByType(type));
  }
}
