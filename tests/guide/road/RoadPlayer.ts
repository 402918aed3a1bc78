/*
 * Plays the main tasks without a screen and records how each boss fight went. playTo lets the game
 * run a second at a time; watch looks at a fight during that time, and act then claims, calls the
 * boss or does the deed of the task's link. The MAP_RESULT event closes a fight through note,
 * which adds it to fights. The habit decides what prepare improves before a boss is called.
 */
import type { HeadlessGame } from "@tests/headless/startHeadlessGame";
import { adviceSlot } from "@/battle/results/resultSlots";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { TaskCondition } from "@/guide/task/protocol";
import { TaskMsgProxy } from "@/guide/task/TaskMsgProxy";
import { isComplete } from "@/guide/task/TaskRecord";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { deeds, doRebirthChores, growAt, growEverywhere } from "./deeds";

const LOOK_MS = 1000;
const MS_PER_DEED = 3000;
/** No task may take longer. */
const PATIENCE_MS = 20 * 60_000;
/** What a defeat shows at once. */
const ADVICE_SHOWN = 4;

/**
 * Beside the main tasks, when a player grows: never, as a defeat advises, or whenever a red dot says that he can.
 */
export type Habit = "careless" | "learning" | "careful";

export interface BossFight {
  chapter: number;
  won: boolean;
  seconds: number;
  /** The least of the player's life, and what the boss had at the end, in per cent. */
  life: number;
  bossLife: number;
  power: number;
  rebirth: number;
  minute: number;
}

const percent = (part: number, whole: number) => Math.round((100 * part) / whole);

/** Plays the main road, doing on each task's page what its gold button does. */
export class RoadPlayer {
  readonly fights: BossFight[] = [];
  private fight: { chapter: number; began: number; life: number } | undefined;

  constructor(
    protected readonly game: HeadlessGame,
    private readonly habit: Habit,
  ) {
    DispatcherManager.addListener(GEvent.MAP_RESULT, (result: MapResult) => this.note(result));
  }

  /** Answers the boss fights on the way. */
  async playTo(chapter: number): Promise<BossFight[]> {
    let current = { tid: 0, since: 0 };
    while (App.playerVo.chapter < chapter) {
      await this.game.play(LOOK_MS, () => this.watch());
      const tid = App.task.taskVo?.tid ?? 0;
      // The clock starts anew with each task, so the limit applies to one task, not to the whole
      // road.
      if (tid !== current.tid) current = { tid, since: this.game.played };
      const waited = this.game.played - current.since;
      if (waited > PATIENCE_MS) throw new Error(`Stuck: ${JSON.stringify([App.task.taskVo, this.fights.at(-1)])}`);
      this.act(waited);
    }
    return this.fights;
  }

  protected act(waited: number): void {
    const task = App.task.taskVo;
    const { type, tar, jid } = task?.tem ?? {};
    if (task && isComplete(task)) {
      TaskMsgProxy.claim(task);
    } else if (type === TaskCondition.MainBoss && tar) {
      // Not free to leave yet, so nothing is done; the next look tries again.
      if (!App.scene.isCanSwitc(false)) return;
      this.prepare();
      SwitchHelps.callMainBoss(tar);
    } else if (jid && waited % MS_PER_DEED === 0) {
      // With looks of 1000 ms a deed is done at 0, 3000 and 6000 ms of waiting.
      const deed = deeds[Number(jid)];
      if (!deed) throw new Error(`Nobody knows what to do at link ${jid}`);
      deed();
    }
  }

  private prepare(): void {
    // Before the first fight the list is empty and this is false, so a learner does not grow yet.
    const hasJustLost = this.fights.at(-1)?.won === false;
    if (this.habit === "careful") {
      doRebirthChores();
      growEverywhere();
    }
    if (this.habit === "learning" && hasJustLost) {
      const advice = adviceSlot.get()?.() ?? [];
      growAt(advice.slice(0, ADVICE_SHOWN).map(({ link }) => link));
    }
  }

  protected watch(): void {
    // A fight counts from the moment the boss is the selected foe, so the way to him is not in its
    // seconds.
    if (!App.campaign.isMainBoss || !App.player.playerHandler.selectedFoe?.data.isboss) return;
    const { chapter } = App.playerVo;
    const { lefthp, t_hp } = App.player.playerBattleData;
    // Set once per fight. The chapter is kept from the start, as a win moves the player on.
    this.fight ??= { chapter, began: this.game.played, life: 100 };
    this.fight.life = Math.min(this.fight.life, percent(lefthp, t_hp));
  }

  private note({ r, nhp = 0, mhp = 1 }: MapResult): void {
    // Results of maps where no boss was seen are passed over.
    if (!this.fight) return;
    const { chapter, began, life } = this.fight;
    // Cleared so that the next boss opens a record of its own.
    this.fight = undefined;
    this.fights.push({
      chapter,
      won: r === MapOutcome.Win,
      seconds: Math.round((this.game.played - began) / 1000),
      life,
      bossLife: percent(nhp, mhp),
      power: App.player.totalCap,
      rebirth: App.player.revolveLifeInfo.grade,
      minute: Math.round(this.game.played / 60_000),
    });
  }
}
