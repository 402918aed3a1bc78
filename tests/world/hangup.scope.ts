import { settle } from "@tests/driver/page/clock";
import { MapBattleObiter } from "@/battle/maps/MapBattleObiter";
import { MapRoleObiter } from "@/battle/maps/MapRoleObiter";
import { AttackVO } from "@/battle/records/AttackVO";
import { BattleData } from "@/battle/records/BattleData";
import { RobotVO } from "@/battle/records/RobotVO";
import { PlayerHandler } from "@/battle/units/PlayerHandler";
import { App } from "@/core/App";
import { ticker } from "@/engine";

declare module "@tests/driver/page/scope" {
  interface Scope {
    fight: typeof fight;
  }
}

/** Downloads and answers come in between slices, well before the loader gives up on them. */
const RACE_SLICE_MS = 10_000;

function controller(): MapBattleObiter {
  const current = App.scene.scene?.battleObiter;
  if (current instanceof MapBattleObiter) return current;
  throw new Error("No fight is on");
}

/** Stories that last until the journey ends them. */
const stories = {
  current: undefined as { key: string; done(): void } | undefined,

  get playing() {
    return stories.current !== undefined;
  },

  play(key: string, done: () => void): void {
    stories.current = { key, done };
  },

  end(): void {
    const { current } = stories;
    stories.current = undefined;
    current?.done();
  },

  takeOver(): void {
    const { playing, play } = Object.getOwnPropertyDescriptors(stories);
    Object.defineProperties(App.story, { playing, play });
  },
};

/** The fight on the present map. */
export const fight = {
  controller,
  stories,
  player: () => PlayerHandler.instance,
  foes: () => [...controller()._foesDic.values()],

  /** The likenesses that fight beside their masters. */
  puppets: () => [...controller().mirrorRobots.huituDict.values()],

  roles() {
    const current = controller();
    return current instanceof MapRoleObiter ? [...current._roleDict.values()] : [];
  },

  /** Plays on much faster than `advance`, with the server's clock left behind. Gives the real milliseconds it took. */
  async race(ms: number): Promise<number> {
    const start = performance.now();
    for (let played = 0; played < ms; played += RACE_SLICE_MS) {
      ticker.step(RACE_SLICE_MS);
      await settle(RACE_SLICE_MS);
    }
    return performance.now() - start;
  },

  /** A blow of the player's that reaches this many foes, this far. */
  sweep: (count: number, atkrange: number) =>
    Object.assign(new AttackVO(), { count, atkrange, atkAttr: PlayerHandler.instance.data }),

  duelRobot: (hp: number, atk: number) =>
    Object.assign(new RobotVO(), { id: 777, name: "对手", attr: BattleData.of({ hp, atk, hit: 1000 }) }),
};
