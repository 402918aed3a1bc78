import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { skipDict } from "@/core/links/addJump";
import { TaskHelp } from "@/core/links/TaskHelp";
import type { RequestFrame } from "@/core/net/wire";
import { Point, type PointerTouch, Random } from "@/engine";
import { CampType } from "@/pve/campaign/camps";
import { sceneTypes } from "@/world/scene/sceneTypes";
import { currentStage } from "../../driver/page/currentStage";
import { traffic } from "../../driver/page/link";
import { namesOf, pathOf } from "../../driver/page/tree";
import { aimAt, type Control, controlsOnShow, topView } from "./controls";
import { type GestureName, gestures, pickGesture, pickWeighted } from "./gestures";
import { Lookout } from "./Lookout";
import type { KeeperLine, Memory } from "./Memory";
import { Pace } from "./Pace";

const BLIND_SHARE = 0.08;
/** How often the next action comes before the server's answer to the last. */
const HASTY_SHARE = 0.15;
const PAUSES_MS = [17, 50, 50, 120, 120, 200, 500] as const;
const ACTIONS_PER_OUTING = 60;
/** How often an outing follows one of the game's go-to links, as the bars alone lead to the same few places. */
const LED_SHARE = 0.5;
/**
 * How often it goes straight to a mode's map. The server sends back whoever may not be there. Only Athena's defence is
 * fought as its screen has been set.
 */
const MAP_SHARE = 0.3;
/** The touches that led to something new are forgiven, so that the monkey comes that way again. */
const FORGIVEN_TOUCHES = 5;
const WAY_OUT = /(close|back|cancel|skip|exit|quit)\w*$/i;
/** It does not wear, so a screen is left the sooner, the better it is known. */
const WAY_OUT_APPEAL = 0.12;
/** Most modes have a map behind one button among many. */
const WAY_IN = /(challenge|enter|fight|go|start)Btn$/i;
const WAY_IN_APPEAL = 6;
/** The game master's commands would set the level and the clock to anything, and changing servers leaves the page. */
const OFF_LIMITS = /GMOrderItem|GameSetFrame.*changeBtn|changeServerBtn/;
const LEAVING_PAUSE_MS = 600;
/** Longer than any fight's clock. */
const LEAVING_LIMIT_MS = 6 * 60_000;

/** Touches the game at random, in the page. */
export class Monkey {
  private readonly random: Random;
  private readonly pace: Pace;
  private readonly lookout: Lookout;
  private readonly untold: string[] = [];
  private lastTouched: string[] = [];

  constructor(
    seed: number,
    private readonly memory: Memory,
    private readonly keeper: KeeperLine,
  ) {
    this.random = new Random(seed);
    this.lookout = new Lookout(memory.views);
    this.pace = new Pace((ms) => keeper.monkeyPassed(ms, this.untold.splice(0)));
  }

  /** Ends on the main screen, out of any fight. */
  async play(actions: number): Promise<void> {
    currentStage().on("tap", swallowOffLimits, undefined, { capture: true });
    for (let done = 0; done < actions; done++) {
      if (done % ACTIONS_PER_OUTING === 0) await this.setOut();
      this.memory.actions++;
      await this.act();
    }
    await this.goHome();
    await this.pace.rest();
  }

  private async setOut(): Promise<void> {
    await this.goHome();
    const turn = this.random.next();
    if (turn < LED_SHARE) this.followLink();
    else if (turn < LED_SHARE + MAP_SHARE) this.enterMap();
    await this.pace.rest();
  }

  private enterMap(): void {
    const type = this.pickRarest(
      sceneTypes.keys().filter((type) => type !== CampType.AthenaDefence),
      this.memory.entries,
    );
    // The first is the one that most players may enter.
    const map = TemplateManager.getRows("maptemp").find((row) => row.type === type);
    if (!map) return;
    this.untold.push(`${this.memory.actions}: enters the map ${map.id}`);
    App.scene.enter(map.id);
  }

  private followLink(): void {
    const open = skipDict.keys().filter((id) => TaskHelp.isOpen(id));
    const link = this.pickRarest(open, this.memory.links);
    if (link === undefined) return;
    this.untold.push(`${this.memory.actions}: follows the link ${link}`);
    TaskHelp.skip(link);
  }

  /** One of those that it has picked least often. */
  private pickRarest(ids: readonly number[], picked: Record<number, number>): number | undefined {
    const least = Math.min(...ids.map((id) => picked[id] ?? 0));
    const id = this.random.pick(ids.filter((id) => (picked[id] ?? 0) === least));
    if (id !== undefined) picked[id] = least + 1;
    return id;
  }

  private async act(): Promise<void> {
    const { random, pace } = this;
    const controls = this.lookAround();
    const aim = random.next() < BLIND_SHARE ? undefined : this.choose(controls);
    const gesture = pickGesture(random);
    const wasAtRest = pace.isAtRest;
    const points = App.playerVo.point;
    const sentBefore = traffic.requests.length;
    await this.perform(gesture, aim?.spot ?? this.anywhere());
    const requests = traffic.requests.slice(sentBefore);
    const sent = requests.map(([id]) => id);
    // What makes progress is worth another touch: the top grade is many taps away.
    if (aim && sent.length > 0) this.memory.wear[aim.key] = (this.memory.wear[aim.key] ?? 0) / 2;
    if (aim && wasAtRest && gesture === "tap" && sent.length > 0) await this.judgeOffer(aim.key, sent);
    if (aim && wasAtRest && gesture === "doubleTap") await this.judgeDouble(aim.key, requests, points);
    if (random.next() >= HASTY_SHARE) await pace.catchUp();
    await pace.wait(random.pick(PAUSES_MS));
  }

  private lookAround(): Control[] {
    const { wear } = this.memory;
    this.lookout.look();
    this.memory.maps[App.scene.sceneType] = true;
    const controls = controlsOnShow();
    const novel = controls.filter(({ key }) => !(key in wear));
    for (const key of [...novel.map(({ key }) => key), ...(novel.length > 0 ? this.lastTouched : [])]) wear[key] = 0;
    return controls;
  }

  /** A control within reach, most likely one that has been touched little. */
  private choose(controls: readonly Control[]): { key: string; spot: Point } | undefined {
    const { wear } = this.memory;
    const appeal = ({ key }: Control) =>
      WAY_OUT.test(key) ? WAY_OUT_APPEAL : (WAY_IN.test(key) ? WAY_IN_APPEAL : 1) / (1 + (wear[key] ?? 0));
    const left = new Set(controls.filter(({ key }) => !OFF_LIMITS.test(key)));
    for (;;) {
      const control = pickWeighted([...left], appeal, this.random);
      if (!control) return undefined;
      left.delete(control);
      const spot = aimAt(control.object, this.random);
      if (!spot) continue;
      wear[control.key] = (wear[control.key] ?? 0) + 1;
      this.lastTouched = [...this.lastTouched, control.key].slice(-FORGIVEN_TOUCHES);
      return { key: control.key, spot };
    }
  }

  private anywhere(): Point {
    const { stageWidth, stageHeight } = currentStage();
    return new Point(this.random.between(0, stageWidth), this.random.between(0, stageHeight));
  }

  private perform(gesture: GestureName, spot: Point): Promise<void> {
    const target = pathOf(currentStage().touchTargetAt(spot.x, spot.y));
    this.untold.push(`${this.memory.actions}: ${gesture} at ${Math.round(spot.x)}, ${Math.round(spot.y)} on ${target}`);
    return gestures[gesture](spot, this.pace, this.random);
  }

  private async judgeOffer(key: string, sent: readonly number[]): Promise<void> {
    await this.pace.rest();
    const refusals = await this.keeper.monkeyRefusals();
    for (const id of new Set(sent)) {
      const name = `${key.replace(/\[\d+\]/g, "")} (request ${id})`;
      const { sent = 0, refused = 0, reason } = this.memory.offers[name] ?? {};
      this.memory.offers[name] = {
        sent: sent + 1,
        refused: refused + Number(id in refusals),
        reason: refusals[id] ?? reason,
      };
    }
  }

  /** Two upgrades for a double tap do no harm, but premium currency must not be spent on a slip of the finger. */
  private async judgeDouble(key: string, requests: readonly RequestFrame[], pointsBefore: number): Promise<void> {
    const texts = requests.map((request) => JSON.stringify(request));
    const doubled = requests.find((request, index) => texts.indexOf(JSON.stringify(request)) < index);
    if (!doubled) return;
    await this.pace.rest();
    const isObeyed = !(doubled[0] in (await this.keeper.monkeyRefusals()));
    if (isObeyed && App.playerVo.point < pointsBefore) console.error(`A double tap on ${key} bought twice`);
  }

  /** Goes back as a player would: by a close button if there is one, else beside the view or by any of its controls. */
  private async goHome(): Promise<void> {
    for (let spent = 0; ; spent += LEAVING_PAUSE_MS) {
      await this.pace.catchUp();
      const obstacle = obstacleToHome();
      if (!obstacle) return;
      if (spent > LEAVING_LIMIT_MS) throw new Error(`No way home from map ${App.scene.mapId}: ${obstacle}`);
      const top = topView();
      const controls = this.lookAround();
      // An alert that asks whether to leave has no way out but its other button.
      const isAsked = top !== undefined && namesOf(top).includes("BaseAlert");
      const wayOut = this.choose(isAsked ? controls : controls.filter(({ key }) => WAY_OUT.test(key)));
      if (wayOut) await this.perform("tap", wayOut.spot);
      else if (top)
        await this.perform("tap", (this.random.next() < 0.5 && this.choose(controls)?.spot) || this.anywhere());
      await this.pace.wait(LEAVING_PAUSE_MS);
    }
  }
}

function swallowOffLimits(touch: PointerTouch): void {
  if (OFF_LIMITS.test(pathOf(touch.target))) touch.stopPropagation();
}

/** What keeps the player from the chapter map with the bars within reach. */
function obstacleToHome(): string | undefined {
  const top = topView();
  if (top) return pathOf(top);
  if (!App.scene.isCanSwitc(false)) return `it is ${App.scene.switching ? "loading" : "fought on"}`;
  const bag = controlsOnShow().find(({ object }) => object.name === "bagBtn");
  if (!bag) return "there are no bars";
  return aimAt(bag.object, new Random(0)) ? undefined : "the bars are covered";
}
