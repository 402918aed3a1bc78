import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, FILL, group, image, type PartsOf, skin, Tween } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";

const PULSE_MS = 300;

const bossEnterSkin = skin("MapBossEnterEffect", () => {
  const redImg = image("map_boss_red_png", FILL);
  const middle = group({ ...CENTER, verticalCenter: -80, width: 0, height: 0 });
  return { root: group(FILL, redImg, middle), parts: { redImg, middle } };
});

/** The screen pulses red under a warning that a boss is coming. It does not follow the player into a page. */
export class MapBossEnterEffect extends BaseUI<PartsOf<typeof bossEnterSkin>> {
  constructor() {
    super("MapBossEnterEffect", bossEnterSkin);
    this.set({ touchEnabled: false, touchChildren: false });
    App.sound.playEff(SoundIds.boss_coming_1);
  }

  /** Works once. `done` runs when the effect is gone, also if it is closed early. */
  show(done: () => void): void {
    if (this.parent || this.disposed) return;
    this.own(done);
    App.layer.announce(this);
  }

  protected override initView(): void {
    this.addGevent(GEvent.EXIST_FRAME_CHANGE, (anyOpen) => {
      if (anyOpen) this.dispose();
    });
    this.pulse();
    const warning = this.parts.middle.addChild(new BonesDisplay(IconManager.getBonesByName(BonesData.ENEMY_WARN)));
    warning.on("complete", this.dispose, this);
    warning.play(undefined, 1);
  }
  protected pulse(): void {
    Tween.get(this.parts.redImg, { loop: true }).to({ alpha: 0.5 }, PULSE_MS).to({ alpha: 1 }, PULSE_MS);
  }
}
