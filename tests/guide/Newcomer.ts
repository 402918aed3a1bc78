import { FIRST_LONG_CHAPTER } from "@sandbox/content/guide/road/road";
import { Treasures } from "@sandbox/content/guide/road/steps";
import { countTask } from "@sandbox/server/guide/tasks/taskBook";
import { type Game, journey } from "@tests/driver";
import { FireJump } from "@/advance/fire/protocol";
import { CardTask } from "@/advance/shared/protocol";
import { TrumpJump } from "@/advance/trump/protocol";
import { DRAW_JUMP } from "@/draw/hub/protocol";
import { TaskCondition } from "@/guide/task/protocol";
import { BagJump } from "@/items/bag/BagTab";
import { ForgingJump } from "@/items/forging/protocol";
import { REFINING_JUMP } from "@/items/refining/protocol";
import { OFFLINE_JUMP } from "@/pve/offline/protocol";
import { RoleJump } from "@/role/frame/RoleTab";
import { GATHER_JUMP } from "@/role/gather/protocol";
import { ShikigamiJump, ShikigamiTask } from "@/shikigami/model/protocol";
import { Diary } from "./Diary";
import type { Sight } from "./newcomer.scope";

/** Between two taps. An arrow waits for a second's rest, and takes no tap in its first half second. */
const PAUSE_MS = 1100;
/** Between two looks at a game that is playing by itself. */
const WATCH_MS = 2000;
/** No task of the first hour may take longer. */
const PATIENCE_MS = 5 * 60_000;
const BESIDE_POPUPS = { x: 6, y: 480 };

/** By go-to link, the gold buttons of the page that it opens. */
const ACTIONS: Record<number, readonly string[]> = {
  ...Object.fromEntries(
    Object.values(Treasures).flatMap(({ jumps }) => [
      [jumps.grade, ["onekeyBtn"]],
      [jumps.cards, ["upStarBtn"]],
    ]),
  ),
  [FireJump.grade]: ["upgradeBtn"],
  [RoleJump.Equipment]: ["wearBtn"],
  [BagJump.Smelting]: ["smeltBtn"],
  [BagJump.Make]: ["makeBtn"],
  [ForgingJump.Strengthen]: ["btn_2"],
  [ForgingJump.Gems]: ["btn_2"],
  [ForgingJump.Stones]: ["evoBtn"],
  [REFINING_JUMP]: ["slot1", "addBtn", "speedBtn", "allBtn", "slot1"],
  [GATHER_JUMP]: ["getBtn"],
  [OFFLINE_JUMP]: ["autoBtn"],
  [TrumpJump.souls]: ["onekeyBtn"],
  [ShikigamiJump.Stars]: ["upstarBtn"],
  [ShikigamiJump.Formations]: ["SkgmZfUpgradeView > upBtn"],
  [DRAW_JUMP]: ["tenBtn > drawBtn"],
};

/** The same by condition, for a page with several. */
const DEEDS: Record<number, readonly string[]> = {
  [ShikigamiTask.Slots]: ["activeBtn"],
  [ShikigamiTask.Levels]: ["onekeyBtn"],
  [ShikigamiTask.Fielded]: ["upBtn", "SkgmLineUpView > onekeyBtn"],
};

const DEFEAT = "MainBossLoseFrame";
/** The only page of an errand that is a pop-up. */
const FORMATIONS = "SkgmZhenFaPop";
/** Lies over the frame of the draws. */
const DRAWN_CARDS = "LotterySkgmEffView";
const CARDS_SEEN = `${DRAWN_CARDS} > backBtn`;
/** Asks whether another item may make up for missing cards. */
const SUBSTITUTION = "BaseUpgradeAlert";

/**
 * A player who knows nothing of the game. They tap where the arrow points. Without an arrow they tap the task bar's
 * button, then the gold button of the page that it opens, and close whatever is left open.
 */
export class Newcomer {
  readonly diary = new Diary();
  /** The paths of the controls that the arrow has marked. */
  readonly pointedAt: string[] = [];
  /** The task whose go-to link opened the frame on show. */
  private errand: Sight["task"] | undefined;

  constructor(
    private readonly game: Game,
    private readonly now: () => number,
  ) {}

  playUntil(goal: string, isReached: (sight: Sight) => boolean, patienceMs = PATIENCE_MS): Promise<void> {
    this.errand = undefined;
    return journey.step(`plays until ${goal}`, () => this.play(isReached, patienceMs));
  }

  private async play(isReached: (sight: Sight) => boolean, patienceMs: number): Promise<void> {
    let current = { tid: 0, since: this.now() };
    for (let sight = await this.look(); !isReached(sight); sight = await this.look()) {
      if (sight.task.tid !== current.tid) current = { tid: sight.task.tid, since: this.now() };
      if (this.now() - current.since > patienceMs) throw new Error(`Stuck: ${JSON.stringify(sight)}`);
      await this.act(sight);
    }
  }

  private async look(): Promise<Sight> {
    const sight = await this.game.peek(({ glance }) => glance());
    if (sight.arrow && sight.arrow.at !== this.pointedAt.at(-1)) this.pointedAt.push(sight.arrow.at);
    this.diary.note(sight, this.now());
    return sight;
  }

  private async act(sight: Sight): Promise<void> {
    const { arrow, popup, frame, task, chapter, isGuided, isTold, isOnTheRoad, canGo, lifeInFight } = sight;
    const { errand } = this;
    const hunts = task.type === TaskCondition.KillMonsters && chapter >= FIRST_LONG_CHAPTER;
    if (arrow) await this.follow();
    else if (popup && !(popup === FORMATIONS && errand?.tid === task.tid)) await this.dismiss(popup);
    // He has only watched for a while, so the boss that speaks in the middle of the fight waits for him.
    else if (isTold && lifeInFight !== undefined) await this.tap(BESIDE_POPUPS);
    else if (frame && errand?.tid === task.tid) await this.runErrand(errand);
    else if (frame) await this.leave(frame);
    else if (canGo && isOnTheRoad && (!isGuided || task.jid)) await this.pursue();
    else {
      // The long hunts are as good as over: they have nothing to show that the first ones have not.
      if (hunts) await this.game.onServer((player) => countTask(player, TaskCondition.KillMonsters, 20));
      await this.game.idle(WATCH_MS);
    }
  }

  /** The arrow may have moved on by the time that the finger is there. */
  private async follow(): Promise<void> {
    await this.game.idle(PAUSE_MS);
    const { arrow, task } = await this.look();
    if (!arrow) return;
    if (arrow.coveredBy) throw new Error(`The arrow marks ${arrow.at}, which lies under ${arrow.coveredBy}`);
    if (arrow.at.endsWith("goBtn")) this.errand = task;
    await this.game.tap(arrow.spot);
  }

  private async pursue(): Promise<void> {
    const sight = await this.hesitate();
    if (!sight?.canGo || sight.frame || !sight.isOnTheRoad) return;
    this.errand = sight.task;
    await this.tap("TaskBar > goBtn");
    if (sight.task.jid === OFFLINE_JUMP) await this.runErrand(sight.task);
  }

  /** A page that has no more to give is left; the task leads to the next thing to raise. */
  private async runErrand({ tid, type, jid }: Sight["task"]): Promise<void> {
    const buttons = type === CardTask.Wear ? [await this.nextToWear()] : (DEEDS[Number(type)] ?? ACTIONS[Number(jid)]);
    const { power } = await this.look();
    for (const button of buttons ?? []) {
      const { task, arrow } = await this.look();
      if (task.tid !== tid || arrow) return;
      await this.tap(button);
    }
    if ((await this.look()).power === power) this.errand = undefined;
  }

  /** A card has its button for wearing once it is activated. */
  private async nextToWear(): Promise<string> {
    return (await this.game.sees("illBtn")) ? "illBtn" : "upStarBtn";
  }

  private async dismiss(popup: string): Promise<void> {
    await this.game.idle(PAUSE_MS);
    const sight = await this.look();
    if (sight.popup !== popup || sight.arrow) return;
    if (popup === DEFEAT && (await this.game.sees("wayBtn"))) await this.growStronger();
    else if (popup === SUBSTITUTION) await this.tap(`${SUBSTITUTION} > yesBtn`);
    else await this.tap(BESIDE_POPUPS);
  }

  /** Goes where a defeat points first, and taps the gold button there for as long as it helps. */
  private async growStronger(): Promise<void> {
    this.errand = undefined;
    await this.tap("wayBtn[0]");
    for (const button of new Set(Object.values(ACTIONS).flat())) {
      for (let power = 0; (await this.game.sees(button)) && !(await this.look()).popup; ) {
        await this.tap(button);
        const now = (await this.look()).power;
        if (now <= power) break;
        power = now;
      }
    }
  }

  private async leave(frame: string): Promise<void> {
    if ((await this.hesitate())?.frame !== frame) return;
    if (!(await this.game.sees(DRAWN_CARDS))) await this.tap(`${frame} > closeBtn`);
    else if (await this.game.sees(CARDS_SEEN)) await this.tap(CARDS_SEEN);
  }

  /** Gives a guide or a pop-up the time to appear, and answers what is there if neither does. */
  private async hesitate(): Promise<Sight | undefined> {
    await this.game.idle(PAUSE_MS);
    const sight = await this.look();
    return sight.arrow || sight.popup ? undefined : sight;
  }

  private async tap(target: Parameters<Game["tap"]>[0]): Promise<void> {
    await this.game.tap(target);
    await this.game.idle(PAUSE_MS);
  }
}
