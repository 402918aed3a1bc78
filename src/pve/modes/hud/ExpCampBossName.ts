/*
 * Announces a boss by laying its head and name over the map and playing a short entrance on them.
 * A call of show fills in the parts first, then hands the view to the announcing layer and starts
 * the timeline last.
 */
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, Ease, group, image, type PartsOf, row, skin, timeline, track } from "@/engine";
import { banner, ONE_LINE, title } from "@/widgets/theme";

const HEAD = { width: 96, height: 96 };

const bossNameSkin = skin("ExpCampBossName", () => {
  const headImg = image("", HEAD);
  const nameTxt = title({ ...ONE_LINE, size: 34 });
  const words = banner({ height: 72, padding: [0, 56] }, headImg, nameTxt);
  // The banner starts at 1.6 times its size and unseen, then shrinks to its natural size while it
  // fades in over 240 ms.
  const show_mc = timeline(
    track(words, (tween) => tween.set({ alpha: 0, zoom: 1.6 }).to({ alpha: 1, zoom: 1 }, 240, Ease.quadIn)),
  );
  return { root: group({ ...CENTER, verticalCenter: -190 }, row(words)), parts: { headImg, nameTxt, show_mc } };
});

/** A boss's head and name across the map, as it comes into the fight. */
export class ExpCampBossName extends BaseUI<PartsOf<typeof bossNameSkin>> {
  constructor() {
    super("ExpCampBossName", bossNameSkin);
    // The map below stays open to taps while the banner lies across it.
    this.set({ touchEnabled: false, touchChildren: false });
  }

  show(name: string, head: number | string = 1): void {
    this.parts.nameTxt.text = name;
    this.parts.headImg.source = IconManager.getBossHeadIconById(head);
    App.layer.announce(this);
    this.parts.show_mc.play();
  }
}
