/*
 * Draws one building of the guild town and opens the feature that has moved into it. Looks and
 * position come from BUILDINGS, behaviour from the tenant registered under the same name. The
 * constructor sets size, words and starting place; the body, dot and tap are added once the
 * children exist. Afterwards update moves the building as the town is stretched.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { DisplayQuality } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { BaseMovePlugin } from "@/core/ui/plugins/BaseMovePlugin";
import { Button, group, image, type PartsOf, skin } from "@/engine";
import { ONE_LINE, outlinedText } from "@/widgets/theme";
import { TipsShowView4 } from "@/widgets/tips/TipsShowView";
import { BUILDINGS, type BuildingName, sizeOf, townTenants } from "../buildings";

const PRESSED = 0.98;
/** Over the roof, and clear of the name of the building behind. */
const BUBBLE = { x: 40, y: -2 };
const SWAY = { angle: 90, interval: 100, radius: 5 };

const buildingSkin = skin("FamilyBaseBtn", () => {
  const content = group();
  const labelDisplay = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 0, bold: true });
  const iconDisplay = image({ horizontalCenter: 42, bottom: 16, width: 26, height: 26 });
  return { root: group(content, labelDisplay, iconDisplay), parts: { content, labelDisplay, iconDisplay } };
});

/** A building of the guild town: the way into one of the guild's features. */
export class FamilyBaseBtn extends Button<PartsOf<typeof buildingSkin>> {
  override pressScale = PRESSED;
  /** What it calls out as the player arrives. */
  readonly words: string | undefined;

  constructor(private readonly building: BuildingName) {
    super(buildingSkin);
    // Asked once, at construction, and undefined without a tenant or when the tenant has nothing
    // to say. Tenants must therefore be registered before the building is made.
    this.words = townTenants.get(building)?.says?.();
    const { label } = BUILDINGS[building];
    this.set({ name: building, label: Language.getString(label), ...sizeOf(BUILDINGS[building]) });
    this.update(0);
  }

  /** Moves the building with the town, which is stretched by so many steps. */
  update(step: number): void {
    const { place, stretch, offset } = BUILDINGS[this.building];
    // The foot moves with the step, and the offset leads from it to the top left corner. For
    // FamilyBossBtn at step 2, x is 453 + 20 * 2 - 64 = 429 and y is 290 + 20 * 2 - 120 = 210.
    this.set({ x: place[0] + stretch[0] * step + offset[0], y: place[1] + stretch[1] * step + offset[1] });
  }

  protected override childrenCreated(): void {
    const tenant = townTenants.get(this.building);
    if (tenant?.dot) bindRedPoint(this, tenant.dot.check, tenant.dot.events);
    this.drawBody();
    // A building without a tenant still takes the tap and answers with a tip.
    this.on("tap", () => (tenant ? tenant.open() : showTip("public066")));
    if (this.words) this.say(this.words);
  }

  private drawBody(): void {
    const { content } = this.parts;
    const building = BUILDINGS[this.building];
    const { width, height } = sizeOf(building);
    if (App.gamesetting.isHigher(DisplayQuality.High)) {
      // The effect is placed by the middle of the building: a size of 128 by 154 puts it at 64,
      // 77. The still picture below fills the whole size instead.
      const body = App.uiEffFactory.getMovieEffect().set({ x: width / 2, y: height / 2 });
      content.addChild(body).play(building.effect);
    } else content.addChild(image(building.picture).set({ width, height }));
    // Tests for the key, not its value, because some entries lack it; writing sways: false would
    // make a building sway too. The plugin moves content, so name and dot stay still.
    if ("sways" in building) new BaseMovePlugin().registerTarget(content, SWAY);
  }

  private say(words: string): void {
    // Kept out of the layout, so the bubble does not count towards the building's own arrangement.
    const bubble = this.addChild(new TipsShowView4().set({ ...BUBBLE, includeInLayout: false }));
    bubble.show(words);
  }
}
