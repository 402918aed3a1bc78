/*
 * Runs the defence map wave by wave. `init` places Athena at once and the saints a little later;
 * then `updateFloor` counts up the wave and asks the server for it. The answer arrives as
 * ATHENA_DEFEND_WAVE, upon which `createMonsterList` schedules the spawns, and `__dieHandler`
 * counts the fallen until the next wave or the victory is due. Saints, monsters and this map share
 * their state through `App.towerDefend`, whose `isGameOver` is checked by the delayed steps of a
 * wave before they act.
 */
import { MapBattleObiter } from "@/battle/maps/MapBattleObiter";
import { BattleData } from "@/battle/records/BattleData";
import { MonsterVO } from "@/battle/records/MonsterVO";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { goodsByCounts } from "@/core/goods/goodsList";
import type { XY } from "@/core/utils/GMath";
import { sequence } from "@/core/utils/lists";
import { MapChatPop } from "@/world/chat/MapChatPop";
import type { MapData } from "@/world/map/MapData";
import { MapOutcome } from "@/world/map/protocol";
import { MapBossEnterEffect } from "../boss/views/MapBossEnterEffect";
import { type CampTemp, CampType } from "../campaign/camps";
import { GodsPlaneMsgProxy } from "../godsPlane/GodsPlaneMsgProxy";
import { type DefenceMonster, DefenceOp } from "../godsPlane/protocol";
import { ExpCampBossName } from "../modes/hud/ExpCampBossName";
import type { DefenceField } from "./protocol";
import { isBossRow, monsterHealth, spawnGap, waveCount } from "./rules";
import { AthenaRoleView } from "./units/AthenaRoleView";
import { SaintMonsterHandler } from "./units/SaintMonsterHandler";
import { SaintRoleHandler } from "./units/SaintRoleHandler";
import { SaintVo } from "./units/SaintVo";
import { AthenaDefendRightView } from "./views/AthenaDefendRightView";
import { AthenaMapLayersEffect } from "./views/AthenaMapLayersEffect";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** What Athena says as a defence begins. */
    ATHENA_GREETING: string;
  }
}

/**
 * Ids count up from here and start over with each wave, so the third monster of any wave is
 * 10,002. That works because the map of monsters is emptied before a new wave fills it.
 */
const FIRST_MONSTER = 10_000;
const START_MS = 800;
const NEXT_WAVE_MS = 500;
const RESULT_MS = 1000;
const GREETING_MS = 8000;
/** She stands so high up that a bubble over her head would hide her, so it leans away from this far beside her. */
const GREETING_BESIDE = 46;
const NAME_MS = 2000;
/** The saints hold their fire until so many monsters are on the road. */
const ENOUGH_MONSTERS = 6;

/** The defence of Athena. The player only watches: saints shoot at the monsters that come in waves up the road to her. */
export class MapAthenaDefendObiter extends MapBattleObiter {
  protected override readonly exitQuestion = "visit_leave";
  protected override readonly hasCompanions = false;
  private readonly model = App.towerDefend;
  private readonly saints: SaintRoleHandler[] = [];
  /**
   * The model gets this very map as its `monsterList`, so a spawned monster can be targeted as
   * soon as it is set here. Keep the order of insertion: `targetNear` takes the first monster
   * within reach.
   */
  private readonly monsters = new Map<number, SaintMonsterHandler>();
  private panel: AthenaDefendRightView | undefined;
  private athena: AthenaRoleView | undefined;
  private greeting: MapChatPop | undefined;
  private waveBanner: AthenaMapLayersEffect | undefined;
  private bossName: ExpCampBossName | undefined;
  /**
   * The present wave, from 1. It is 0 until the first wave is asked for.
   */
  private floor = 0;
  /** Of the present wave. */
  private total = 0;
  private fallen = 0;
  /**
   * Measured once in `init`, so the suppression of each wave rests on the strength at the start of
   * the run.
   */
  private power = 0;

  private get camp(): CampTemp | undefined {
    return this.model.curCamp;
  }

  private get field(): DefenceField | undefined {
    return this._data?.towerdefend;
  }

  override actionNext(): boolean {
    return false;
  }

  override dispose(): void {
    this.clearWave();
    for (const saint of this.saints) saint.dispose();
    this.panel?.dispose();
    this.athena?.dispose();
    this.greeting?.dispose();
    this.bossName?.dispose();
    // The model outlives this map and has to be reset by hand: `end` stops further damage to
    // Athena, and `clearRun` drops the yield and the reference to the monsters.
    this.model.end();
    this.model.clearRun();
    this.model.curCamp = undefined;
    super.dispose();
  }

  protected override init(map: MapData): void {
    super.init(map);
    this._playerHandler.hideAvatar();
    if (!this.camp) return;
    // Must come before the first `updateFloor`, which does nothing while `isGameOver` is still
    // true.
    this.model.start();
    this.power = this.model.getAllCalAtkNum();
    this.panel = new AthenaDefendRightView(waveCount(this.camp), () => this.__exitClickHandler());
    this.placeAthena();
    this.later(START_MS, () => {
      this.placeSaints();
      this.updateFloor();
    });
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(GEvent.ATHENA_DEFEND_WAVE, this.createMonsterList, this);
    this.events.addGevent(GEvent.ATHENA_DEFEND_GAMEOVER, this.__gameOverHandler, this);
  }

  private placeAthena(): void {
    const { field } = this;
    if (!field) return;
    this.athena = new AthenaRoleView(field.athena);
    this.athena.show();
    this.greeting = new MapChatPop();
    this.greeting.preData(StaticData.ATHENA_GREETING);
    this.greeting.show(GREETING_MS);
    this.greeting.pointAt(field.athena.x - GREETING_BESIDE, field.athena.y - this.athena.heady, -1);
  }

  private placeSaints(): void {
    // The keys of an object are strings, hence the conversion back to a sign. A map without a
    // defence field gets no saints.
    for (const [sign, point] of Object.entries(this.field?.npc.point ?? {})) {
      this.saints.push(new SaintRoleHandler(new SaintVo(Number(sign), point)));
    }
  }

  // Waves

  private updateFloor(): void {
    const { camp, model } = this;
    if (model.isGameOver || !camp) return;
    this.floor++;
    // Set before the wave is requested, so the share is already right when its first monster can
    // be shot at.
    model.suppressNum = model.calSupressNum(this.power, this.floor);
    this.waveBanner = new AthenaMapLayersEffect();
    this.waveBanner.show(this.floor, "b");
    this.panel?.updateFloor(this.floor);
    // Only the first wave is asked for by starting a run. From then on the report that a wave is
    // cleared also asks for the next one.
    if (this.floor === 1) GodsPlaneMsgProxy.reqAthenaDefend(DefenceOp.Start, camp.mapid);
    else GodsPlaneMsgProxy.reqAthenaDefend(DefenceOp.Cleared, 1);
  }

  /** The server has told who comes in this wave. */
  private createMonsterList(): void {
    const { camp, model } = this;
    if (model.isGameOver || !camp) return;
    // The monsters of the last wave are disposed of only now, when the new list has come.
    this.clearWave();
    const boss = model.monsterInfo.find(isBossRow);
    if (boss) this.warnOf(boss);
    // Turns kinds into single monsters in the order of the rows: counts of 3 and 2 give five
    // entries. Those of one kind share a record, which `spawn` copies into a `MonsterVO` of their
    // own.
    const coming = model.monsterInfo.flatMap(({ count, avate, name, nodeType, spx, attrid }) => {
      const health = monsterHealth(camp, attrid, this.floor);
      // Among so many only a boss wears its name.
      const record = { model: avate, name: isBossRow({ spx }) ? name : "", nodeType, spx };
      return sequence(count).map(() => ({ health, record }));
    });
    this.total = coming.length;
    this.fallen = 0;
    this.showCount();
    model.monsterList = this.monsters;
    model.canAtk = false;
    for (const [index, { health, record }] of coming.entries()) {
      // The whole wave is scheduled at once. With a gap of 300 its monsters come after 0, 300 and
      // 600 milliseconds, and so on.
      this.later(spawnGap(camp) * index, () => this.spawn(index, health, record));
    }
  }

  /** The banner of its wave would lie over the warning, which therefore comes next. */
  private warnOf(boss: DefenceMonster): void {
    const warn = this.whileOnMap(() => new MapBossEnterEffect().show(() => this.introduce(boss)));
    // Only a banner that is still up takes the warning over. With no banner, or one already
    // disposed of, the warning shows at once.
    if (this.waveBanner?.disposed === false) this.waveBanner.own(warn);
    else warn();
  }

  /** Its name crosses the map once the warning is over. */
  private introduce({ name, icon }: DefenceMonster): void {
    if (this.model.isGameOver) return;
    const view = new ExpCampBossName();
    this.bossName = view;
    view.show(name, icon);
    // Holds on to this view rather than reading `bossName`, which may belong to a later boss by
    // then.
    this.later(NAME_MS, () => view.dispose());
  }

  private spawn(index: number, health: number, record: Partial<MonsterVO>): void {
    const { field, model } = this;
    if (!field || model.isGameOver) return;
    const { x, y } = field.monster.birth;
    const id = FIRST_MONSTER + index;
    const attr = BattleData.of({ hp: health, lefthp: health });
    const monster = new SaintMonsterHandler(Object.assign(new MonsterVO(), record, { id, x, y, attr }), field.monster);
    monster.onFall = () => this.__dieHandler(monster.avatar.localToGlobal(0, 0));
    this.monsters.set(id, monster);
    // Fire opens with the sixth monster, or with the last but one of a small wave: a total of 20
    // gives 6, a total of 4 gives 3, and a single monster is shot at right away. Once true it
    // stays so until the wave or the run ends.
    model.canAtk ||= index + 1 >= Math.min(ENOUGH_MONSTERS, Math.max(1, this.total - 1));
  }

  /** @param point Where on the stage the monster fell. */
  private __dieHandler(point: XY): void {
    const { camp, model } = this;
    this.fallen++;
    this.showCount();
    // Compares with the whole wave and not with those on the road, so a road that is empty between
    // two spawns does not end the wave.
    if (model.isGameOver || !camp || this.fallen < this.total) return;
    DispatcherManager.dispatch(GEvent.ATHENA_DEFEND_FLY_POINT, point, model.monsterInfo.some(isBossRow));
    if (this.floor < waveCount(camp)) {
      this.later(NEXT_WAVE_MS, () => this.updateFloor());
      return;
    }
    // Ends the run before the result is due, since `hurtAthena` then does nothing and a victory
    // can't turn into a loss during the delay.
    model.end();
    GodsPlaneMsgProxy.reqAthenaDefend(DefenceOp.Cleared, 1);
    this.later(RESULT_MS, () => this.showVictory());
  }

  private showCount(): void {
    this.panel?.updateMonsters(this.total - this.fallen, this.total);
  }

  private clearWave(): void {
    for (const monster of this.monsters.values()) monster.dispose();
    this.monsters.clear();
  }

  // The end

  /** As soon as the server has paid. */
  private showVictory(): void {
    // `cspr` is emptied by `clearRun`, so a value means that the reward of this victory is in.
    // Otherwise the result waits for the push that brings it.
    if (this.model.athenadefentInfo.cspr) this.showResult(MapOutcome.Win, this.floor);
    else this.events.addGevent(GEvent.ATHENA_DEFEND_INFO, () => this.showResult(MapOutcome.Win, this.floor));
  }

  private __gameOverHandler(): void {
    // Keeps a run that has already been won or lost from reporting a second result.
    if (this.model.isGameOver) return;
    this.model.end();
    GodsPlaneMsgProxy.reqAthenaDefend(DefenceOp.Lost, 1);
    // The wave in which Athena fell doesn't count: a loss in wave 5 shows 4.
    this.later(RESULT_MS, () => this.showResult(MapOutcome.Loss, this.floor - 1));
  }

  private showResult(r: number, level: number): void {
    // `csr` is what the run has yielded so far, so a loss shows awards as well.
    const awards = goodsByCounts(this.model.athenadefentInfo.csr);
    App.result.resultCamp({ stype: CampType.AthenaDefence, r, level, awards });
  }
}
