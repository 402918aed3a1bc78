/*
 * Shows effects at work in small scenes: two lanterns joined by a wire with a third following,
 * then a skill effect, a centred effect, a star turned by frames and a cooldown circle. Looping
 * tweens drive the moving target and the circle, while the wire works from the two ends it was
 * given. The helpers return finished displays that the page just places.
 */
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Container, Ease, group, image, Tween } from "@/engine";
import { BonesView } from "@/widgets/bones/BonesView";
import { TerrBones } from "@/widgets/bones/TerrBones";
import { EffectData } from "@/widgets/effects/EffectData";
import { EffectUI } from "@/widgets/effects/EffectUI";
import { EffectView } from "@/widgets/effects/EffectView";
import { SkillEffect } from "@/widgets/effects/SkillEffect";
import { WiredEffect } from "@/widgets/effects/WiredEffect";
import { coolingCircle } from "@/widgets/progress/CoolingCircle";
import { page, panel, star } from "@/widgets/theme";
import { defineGalleryPage } from "../../GalleryPage";
import { sampleGoodsArt, section, spread } from "../../samples";

const LANTERN = IconManager.getBonesByName("lantern_spirit");
const CELL = { width: 120, height: 120 };
const MIDDLE = { x: CELL.width / 2, y: CELL.height / 2, includeInLayout: false };
const DRIFT_MS = 1500;

/** Turns by the count of frames that the map gives it. */
class TurningStar extends EffectView {
  constructor() {
    super();
    // Offset by half its 48 pixels, so the star turns about its own middle.
    this.addChild(star({ width: 48, height: 48, x: -24, y: -24 }));
  }

  override update(): void {
    super.update();
    // Two degrees for each frame, so 180 frames make one full turn. The angle comes from the frame
    // number and isn't added up, so skipped frames leave it right.
    this.rotation = 2 * this.frame;
  }
}

function wiredFigures() {
  const field = new Container().set({ includeInLayout: false });
  const wire = new WiredEffect(field.addChild(new Container()));
  const lanternAt = (x: number) => field.addChild(new BonesView(LANTERN).set({ x, y: 190, scaleX: 0.5, scaleY: 0.5 }));
  const [source, target] = [lanternAt(90), lanternAt(370)];
  // The lanterns have their origin in the middle, where a figure has its feet.
  const end = (lantern: BonesView) => ({
    x: lantern.x,
    // A getter, so the height is worked out anew at each read: the target gives 240 at rest and
    // 170 at the top of its drift. A stored number would stay at the first height.
    get footy() {
      return lantern.y + 50;
    },
  });
  wire.start(end(source), end(target));
  // Returns to the starting 190, so the loop restarts without a jump.
  Tween.get(target, { loop: true }).to({ y: 120 }, DRIFT_MS, Ease.sineInOut).to({ y: 190 }, DRIFT_MS, Ease.sineInOut);
  const follower = field.addChild(new TerrBones(LANTERN).set({ scaleX: 0.2, scaleY: 0.2 }));
  follower.followTarget(target, follower, -80, -80);
  return field;
}

function smallEffects() {
  const skill = new SkillEffect().set(MIDDLE);
  skill.play(EffectData.SHENGXING2_MC);

  const centred = new EffectUI().set({ width: 80, height: 80, horizontalCenter: 0, verticalCenter: 0 });
  centred.addChild(App.uiEffFactory.getMovieEffect().set({ x: 40, y: 40 })).play(EffectData.TONGYONG);

  const cooldown = coolingCircle(image(sampleGoodsArt(1), { width: 80, height: 80 }), { x: 20, y: 20, progress: 60 });
  // Runs from 60 to 100 in 3000 ms and from 0 to 60 in 4500 ms, the same speed in both parts, and
  // ends where it began so the loop shows no break.
  Tween.get(cooldown, { loop: true })
    .to({ progress: 100 }, 2 * DRIFT_MS)
    .set({ progress: 0 })
    .to({ progress: 60 }, 3 * DRIFT_MS);

  return [skill, centred, new TurningStar().set(MIDDLE), cooldown].map((effect) => group(CELL, effect));
}

export default defineGalleryPage({
  title: "场景特效",
  needsGame: true,
  build: () =>
    page(
      section("连线与跟随", panel(group({ height: 280 }, wiredFigures()))),
      section("技能、居中、逐帧与冷却", spread(...smallEffects())),
    ),
});
