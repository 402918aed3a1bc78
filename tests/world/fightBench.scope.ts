/*
 * Fills the page with a crowded fight and measures its frames. addCrowd stops the scene and sets
 * robots and monsters on each other around the player; frames then steps the ticker and draws by
 * hand, giving script time and draw calls per frame. Call addCrowd first to measure a brawl, since
 * frames adds nothing but damage numbers.
 */
import { currentStage } from "@tests/driver/page/currentStage";
import { DamageAction2 } from "@/battle/damage/DamageAction2";
import { DamageView2 } from "@/battle/damage/DamageView2";
import { nodeMonsters } from "@/battle/maps/nodeUnits";
import { createRobotRole } from "@/battle/maps/robotRoles";
import { DamageCode } from "@/battle/records/DamageCode";
import { MonsterHandler } from "@/battle/units/MonsterHandler";
import { PlayerHandler } from "@/battle/units/PlayerHandler";
import { RobotHandler } from "@/battle/units/RobotHandler";
import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import { GMath } from "@/core/utils/GMath";
import { Container, ticker } from "@/engine";
import { scriptTime } from "../../bench/timing";

declare module "@tests/driver/page/scope" {
  interface Scope {
    fightBench: typeof fightBench;
  }
}

export interface FrameSample {
  scriptMs: number;
  drawCalls: number;
}

/**
 * Array.from cuts the fraction off: 12 units give 2 robots and 10 monsters. Below 5 units there is
 * no robot, and the loop then skips all monsters.
 */
const ROBOT_SHARE = 0.2;

function nearPlayer() {
  const { x, y } = PlayerHandler.instance;
  return { x: x + GMath.randomInt(-190, 300), y: y + GMath.randomInt(-150, 150) };
}

function numbersOnShow(): number {
  // Looks at the direct children of each layer, so a number nested deeper isn't counted.
  const members = GApp.avatarLayer.children.flatMap((layer) => (layer instanceof Container ? layer.children : []));
  return members.filter((member) => member instanceof DamageView2).length;
}

/** The page's half of `bench/fight.bench.ts`. */
export const fightBench = {
  /** Ticks and draws, with at least this many damage numbers in the air. */
  frames(count: number, numbers = 0): FrameSample[] {
    const { surface } = currentStage();
    const gl = surface?.canvas.getContext("webgl2") ?? null;
    // Filling the screen in software would starve the script being measured, which does the same work either way.
    gl?.enable(gl.SCISSOR_TEST);
    gl?.scissor(0, 0, 1, 1);
    return Array.from({ length: count }, () => {
      // Counted outside the timed part, while the numbers are made inside it. With 30 wanted and
      // 22 in the air, 8 are made; a negative result makes none.
      const missing = numbers - numbersOnShow();
      const scriptMs = scriptTime(gl, () => {
        for (let made = 0; made < missing; made++) {
          const { x, y } = nearPlayer();
          // The remainder is 0 for every fifth number, which makes it a Crit: of 8 made, those at
          // 0 and 5.
          DamageAction2.do(made % 5 ? DamageCode.Hit : DamageCode.Crit, GMath.randomInt(100, 99_999), x, y - 90);
        }
        ticker.step();
        surface?.draw();
      });
      return { scriptMs, drawCalls: surface?.drawCalls ?? 0 };
    });
  },

  /** Holds the player where it is, in a brawl of monsters and robots that nobody wins. */
  addCrowd(units: number): void {
    const { scene } = App.scene;
    scene?.stop();
    const kinds = Object.values(scene?.mapData?.nodes ?? {}).flatMap((node) => nodeMonsters(node, 0));
    const robots = Array.from({ length: units * ROBOT_SHARE }, (_, id) => {
      return new RobotHandler(Object.assign(createRobotRole(id), nearPlayer()));
    });
    for (let index = 0; index < units - robots.length; index++) {
      // A fresh record for each monster, with the map's models taken in turn.
      const [record] = nodeMonsters({ model: kinds[index % kinds.length]?.model, name: "妖" }, 0);
      const robot = robots[index % robots.length];
      if (!record || !robot) continue;
      const monster = new MonsterHandler(Object.assign(record, nearPlayer()));
      monster.selectedFoe = robot;
      // Robots are shared, so the last monster wins: with 10 robots and 40 monsters, robot 0 is
      // the foe of monsters 0, 10, 20 and 30 but targets 30.
      robot.selectedFoe = monster;
    }
  },
};
