import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { PrivilegeTemp, TriggerEventTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { ObjectUtil } from "@/core/utils/ObjectUtil";
import { singleton } from "@/core/utils/singleton";
import { isDone } from "@/pve/events/rules";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { suitsMine } from "./area/rules";
import {
  type Barracks,
  bestFighters,
  bestLineUp,
  fighterStrength,
  fightPlaces,
  lineUpStrength,
  ownFighters,
  type Strength,
} from "./fighters";
import {
  eventsAt,
  expeditionAreas,
  getDexpModeByIndex,
  getDivineLine,
  getDivineStep,
  getDivineStype,
  progressIn,
} from "./positions";
import {
  type BattleLog,
  EXPEDITION_BOSS,
  type ExpeditionState,
  FIGHTER_KINDS,
  FighterKind,
  type LineUp,
} from "./protocol";

/** The band's divine expedition, and the player's legion for it (`App.dem`). */
export class DivineExpeditionManager {
  readonly divineInfo: ExpeditionState = {};
  /** The last fight. */
  battleData: BattleLog | undefined;
  /** The area whose map the player has chosen to look at. */
  curTemp: PrivilegeTemp | undefined;
  /** The event of the map that the player has chosen last. */
  lastSelId = 0;
  /** The boss that the player has challenged. */
  curBossTemp: TriggerEventTemp | undefined;

  private readonly fightInfo: LineUp = {};
  /** The lists that were sent and have not come back yet. */
  private readonly sentLists: LineUp = {};

  private readonly barracks: Barracks = {
    owns(kind, sonType) {
      if (kind === FighterKind.Companion) return App.shikigami.getStarByType(sonType) > 0;
      if (kind === FighterKind.Phantom) return App.phd.god.getMainSkillGrade() > 0 && App.phd.getStarGrade(sonType) > 0;
      return App.godsplane.checkGoddessAct(PlaneSwitch.Athena) && App.godsplane.getAthenaGrade(sonType) > 0;
    },
    godForce: (kind, sonType) =>
      kind === FighterKind.Companion ? App.shikigami.getSkgmGodForce(sonType) : App.phd.getGodForceByStype(sonType),
    isPlaceOpen: PrivilegeHelp.isReachByTemp,
  };

  static get instance(): DivineExpeditionManager {
    return singleton(DivineExpeditionManager);
  }

  /** The area that the map shows. */
  get shownArea(): PrivilegeTemp | undefined {
    return this.curTemp ?? expeditionAreas()[0];
  }

  // Where the band stands

  get layer(): number {
    return this.divineInfo.layer ?? 0;
  }

  get actStype(): number {
    return getDivineStype(this.layer);
  }

  get curStep(): number {
    return getDivineStep(this.layer);
  }

  get curLine(): number {
    return getDivineLine(this.layer);
  }

  /** The bosses that bar the way; none once everything is passed. */
  get frontBosses(): TriggerEventTemp[] {
    return eventsAt(this.layer)
      .flatMap((id) => TemplateManager.getTriggEventTempById(id) ?? [])
      .filter(({ id, type }) => type === EXPEDITION_BOSS && !isDone(App.triggevt.getInfoById(id)));
  }

  /** How much of an area the band has passed, in per cent. */
  getPro(area: PrivilegeTemp): number {
    const { actStype, curStep, curLine } = this;
    if (actStype !== area.sonType) return actStype > area.sonType ? 100 : 0;
    return progressIn(area, (floor, lines) => {
      if (floor !== curStep) return floor < curStep ? lines.length : 0;
      const [first = 0] = lines[curLine - 1] ?? [];
      // Only the last line of all is passed without another that opens.
      const isPassed = curLine === lines.length && isDone(App.triggevt.getInfoById(first));
      return isPassed ? curLine : curLine - 1;
    });
  }

  getEventIndexName({ index = 0, name }: TriggerEventTemp): string {
    const area = getDexpModeByIndex(index)?.tempName ?? "";
    return Language.getString("dexp_place", area, getDivineStep(index), getDivineLine(index), name);
  }

  // The line-up

  getFightList(kind: number): readonly number[] {
    return this.fightInfo[kind] ?? [];
  }

  getFightTempList(kind: number): PrivilegeTemp[] {
    return fightPlaces(kind, this.barracks);
  }

  ownFighters(kind: number): UpgradeTemp[] {
    return ownFighters(kind, this.barracks);
  }

  /** The companions that can be sent to a mine. */
  minersFor(mine: TriggerEventTemp): number[] {
    const companions = this.ownFighters(FighterKind.Companion).map(({ sonType }) => sonType);
    return companions.filter((companion) => suitsMine(companion, mine));
  }

  getOneKeyArr(kind: number): number[] {
    return bestFighters(kind, this.barracks);
  }

  /** What the one-key button puts up. */
  getBestLineUp(kind: number): number[] {
    return bestLineUp(kind, this.barracks, this.getLatestList(kind));
  }

  strengthOf(fighter: UpgradeTemp): Strength {
    return fighterStrength(fighter, this.barracks);
  }

  getGodForce(): Strength {
    return lineUpStrength(this.fightInfo, this.barracks);
  }

  /** The list as it will be once the server has answered. */
  getLatestList(kind: number): readonly number[] {
    return this.sentLists[kind] ?? this.getFightList(kind);
  }

  noteSent(lists: LineUp): void {
    Object.assign(this.sentLists, lists);
  }

  /** What was sent over a lost link may never come back. */
  forgetSent(): void {
    for (const kind of FIGHTER_KINDS) delete this.sentLists[kind];
  }

  setLineUp(lineUp: LineUp): void {
    ObjectUtil.oto(lineUp, this.fightInfo);
    for (const [kind, sent = []] of Object.entries(this.sentLists)) {
      if (sent.join() === this.getFightList(Number(kind)).join()) delete this.sentLists[Number(kind)];
    }
  }
}
