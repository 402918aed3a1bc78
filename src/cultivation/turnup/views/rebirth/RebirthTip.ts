/*
 * Tells what a rebirth has changed: the names before and after, the attributes and, depending on
 * the variant, the new stage's picture and features and the rise in god power. One skin builder
 * serves the three variants, which differ in their title and in what is visible; the shared class
 * fills the parts of each in the same way. Closing sends an event on which RebirthView may offer a
 * pack.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { holdGuides } from "@/core/guide/viewReports";
import { Language } from "@/core/text/Language";
import { PopUI } from "@/core/ui/views/PopUI";
import { CENTER, column, group, image, type PartsOf, row, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { closesAfter } from "@/widgets/kit/closesAfter";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  arrowRight,
  banner,
  caption,
  goldPanel,
  heading,
  hint,
  insetPanel,
  ONE_LINE,
  spacing,
  title,
} from "@/widgets/theme";
import { featuresOf, stageOf } from "../../rules/rebirth";
import { stageIcon } from "../../turnupArt";

const WIDTH = 420;
/** An idle player is not kept. */
const STAYS_SECONDS = 6;

/**
 * The flags only hide blocks and choose the title. Each part exists in each variant, so preData
 * can write to it without asking which one it serves.
 */
function rebirthTipSkin(name: string, isLarge: boolean, hasGodPower = false) {
  return skin(name, () => {
    // A point without size at x 210, half the width, kept out of the layout. It is added before
    // the panel, so the light plays behind it and takes no room.
    const effectGroup = group({ x: WIDTH / 2, width: 0, height: 0, includeInLayout: false });
    const oldTxt = caption(ONE_LINE);
    const newTxt = heading(ONE_LINE);
    const stageImg = image({ width: 110, height: 110 });
    const attrs = attrComparison();
    const featureTxt = caption({ textAlign: "center" });
    const godBefore = caption(ONE_LINE);
    const godAfter = heading(ONE_LINE);
    const closeTxt = hint(ONE_LINE);
    const opened = column(
      { gap: spacing.xs, align: "center", visible: isLarge },
      hint("turnup_opened", ONE_LINE),
      featureTxt,
    );
    const god = row(
      { gap: spacing.md, justify: "center", visible: hasGodPower },
      caption("turnup_god"),
      godBefore,
      arrowRight(),
      godAfter,
    );
    const root = group(
      CENTER,
      effectGroup,
      goldPanel(
        { width: WIDTH, gap: spacing.md, align: "center" },
        title(isLarge ? "turnup_new_stage" : "turnup_new_step", ONE_LINE),
        group({ visible: isLarge }, stageImg),
        row({ gap: spacing.md, justify: "center" }, oldTxt, arrowRight(), banner({ padding: [0, 24] }, newTxt)),
        insetPanel({ width: WIDTH - 40 }, attrs),
        god,
        opened,
        closeTxt,
      ),
    );
    return { root, parts: { effectGroup, oldTxt, newTxt, stageImg, attrs, featureTxt, godBefore, godAfter, closeTxt } };
  });
}

/** Tells what a rebirth has brought. A tap or time closes it. */
abstract class RebirthTip extends PopUI<PartsOf<ReturnType<typeof rebirthTipSkin>>> {
  /**
   * `grade` is the one from before the rise, matching `before` and not `after`.
   */
  override preData(before: UpgradeTemp, after: UpgradeTemp, grade: number): void {
    const { oldTxt, newTxt, stageImg, attrs, featureTxt, godBefore, godAfter } = this.parts;
    const god = App.turnup.getCurShenShiGrade(grade);
    oldTxt.text = before.name ?? "";
    newTxt.text = after.name ?? "";
    stageImg.source = stageIcon(stageOf(after));
    // A missing old template becomes an empty object, so there is still something to compare the
    // new one with.
    attrs.compare(
      TemplateManager.getAttriTempsById(before.attrid) ?? {},
      TemplateManager.getAttriTempsById(after.attrid),
    );
    featureTxt.text = featuresOf(after)
      .map(({ text }) => text)
      .join("　");
    godBefore.text = Language.getString("children45", god);
    // The new level is counted up from the old one: a god power of 3 before the rise reads as 3 to
    // 4. The row is visible only in RebirthTipM.
    godAfter.text = Language.getString("children45", god + 1);
  }

  protected override initEvent(): void {
    this.onTap(this, this.dispose);
    holdGuides(this);
    // Owned by the popup, so that the countdown ends with it if a tap closes it first.
    this.own(closesAfter(STAYS_SECONDS, this.parts.closeTxt, () => this.dispose(), "show_close"));
    // Tied to the closing itself, so the event goes out whether a tap or the countdown ended the
    // popup, and a pack is offered only after the gains have been told.
    this.own(() => DispatcherManager.dispatch(GEvent.XIUXIANGIFT_POP));
  }

  protected override initData(): void {
    this.parts.effectGroup.addChild(App.uiEffFactory.getMovieEffect()).play(EffectData.js_guang);
  }
}

/** For a step within a stage. */
export class RebirthTipS extends RebirthTip {
  constructor() {
    super("RebirthTipS", rebirthTipSkin("RebirthTipS", false));
  }
}

/** For a new stage. */
export class RebirthTipB extends RebirthTip {
  constructor() {
    super("RebirthTipB", rebirthTipSkin("RebirthTipB", true));
  }
}

/** For a new stage that raises the god power too. */
export class RebirthTipM extends RebirthTip {
  constructor() {
    // Large as for any new stage, with the god power row besides; the other two leave that flag at
    // its default of false.
    super("RebirthTipM", rebirthTipSkin("RebirthTipM", true, true));
  }
}
