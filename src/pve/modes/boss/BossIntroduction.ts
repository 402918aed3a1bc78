import type { NodeVO } from "@/battle/maps/NodeVO";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { App } from "@/core/App";
import { type Cancel, ticker } from "@/engine";
import { ExpCampBossName } from "../hud/ExpCampBossName";

const START_MS = 500;
const LENGTH_MS = 2000;
/** Beneath the boss, from the middle of the screen: above its head stand its first words. */
const NAME_Y = 150;

/** The camera turns to a boss, and its name takes the place of the bars for a moment. */
export class BossIntroduction {
  private view: ExpCampBossName | undefined;
  private cancel: Cancel;
  private isOver = false;

  constructor(
    node: NodeVO,
    boss: BaseAvatarHandler,
    private readonly onOver: () => void,
  ) {
    App.camera.glideTo(boss);
    this.cancel = ticker.after(START_MS, () => this.__bossNameStart(node));
  }

  /** The bars come back even if the player leaves meanwhile. */
  dispose(): void {
    this.isOver = true;
    this.cancel();
    if (!this.view) return;
    this.view.dispose();
    this.view = undefined;
    App.layer.barLayer.visible = true;
  }

  private __bossNameStart(node: NodeVO): void {
    App.layer.barLayer.visible = false;
    this.view = new ExpCampBossName().set({ verticalCenter: NAME_Y });
    this.view.show(node.name, node.icon);
    this.cancel = ticker.after(LENGTH_MS, () => this.__bossNameOver());
  }

  private __bossNameOver(): void {
    if (this.isOver) return;
    this.dispose();
    this.onOver();
  }
}
