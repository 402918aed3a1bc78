/*
 * Lays out the family page: the children at work on a stage, their joint power, the places, the
 * talents and the buttons that open the popups. Two updates share the work. `updateWork` redraws
 * the figures from the family record on CHILD_BIRTH, and `updateView` renews power, buttons and
 * red dots on the events of the children and their gear. Both run once at the start, since neither
 * does the other's part.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { popOver } from "@/advance/shared/views/popOver";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, type PartsOf, skin } from "@/engine";
import { centredPower } from "@/widgets/numbers/FightView";
import {
  caption,
  footer,
  glassPanel,
  page,
  primaryButton,
  roundButton,
  secondaryButton,
  spacing,
} from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import type { ChildVO } from "../../model/ChildVO";
import { WORK_PLACES } from "../../model/protocol";
import { ChildClothPop } from "../gear/ChildClothPop";
import { ChildBirthPop } from "./ChildBirthPop";
import { childPlaces } from "./ChildPlaces";
import { ChildShareAttrPop } from "./ChildShareAttrPop";
import { childTalentBar } from "./ChildTalentBar";
import { ChildWorkPop } from "./ChildWorkPop";

const STAGE = { width: 500, height: 400 } as const;
/**
 * Where the children at work stand, from the middle of the stage; the nearer ones are larger, and drawn last. What a child
 * holds needs room at its right.
 */
const SPOTS = [
  { x: 0, y: 390, scale: 0.68 },
  { x: -182, y: 326, scale: 0.66 },
  { x: 158, y: 326, scale: 0.66 },
  { x: -85, y: 196, scale: 0.55 },
  { x: 85, y: 196, scale: 0.55 },
  { x: 0, y: 160, scale: 0.5 },
];

const familySkin = skin("ChildFamilyView", () => {
  const stage = group({ ...STAGE, alignSelf: "center" });
  const emptyGroup = glassPanel(
    { width: 330, horizontalCenter: 0, verticalCenter: 0, padding: 14 },
    caption("child_none", { textAlign: "center" }),
  );
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const clothBtn = roundButton(advanceArt("wear"), "child_dress");
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs");
  const side = column({ right: 0, top: 0, gap: spacing.sm }, clothBtn, attrBtn);
  const talentBar = childTalentBar();
  const workBtn = secondaryButton("child_work");
  const birthBtn = primaryButton("child_birth");
  return {
    root: group(
      FILL,
      page(
        { gap: spacing.md, padding: [12, 20] },
        group({ flex: 1 }, stage, emptyGroup, power, side),
        childPlaces({ alignSelf: "center" }),
        talentBar,
        footer(workBtn, birthBtn),
      ),
    ),
    parts: { stage, emptyGroup, power, clothBtn, attrBtn, talentBar, workBtn, birthBtn },
  };
});

/** The children at work, their common skill and talents, and the way to more children. */
export class ChildFamilyView extends BaseUI<PartsOf<typeof familySkin>> {
  /**
   * One figure for each spot, in the order of WORK_PLACES: figure 0 shows place 1, so the two
   * lists must keep the same length and order. `x` counts from the middle at 250, which puts the
   * spot at -182 at 68. The figures stay out of the layout, so that it does not move them.
   */
  private readonly figures = SPOTS.map(({ x, y, scale }) =>
    new FigureView().set({ x: STAGE.width / 2 + x, y, scale, includeInLayout: false }),
  );

  constructor() {
    super("ChildFamilyView", familySkin);
  }

  protected override initView(): void {
    // Added from last to first, so the large front figure of place 1 ends up on top. `toReversed`
    // makes a copy, which leaves the indexes of `figures` matched to the places.
    for (const figure of this.figures.toReversed()) this.parts.stage.addChild(figure);
  }

  protected override initEvent(): void {
    const { clothBtn, attrBtn, workBtn, birthBtn } = this.parts;
    this.onTap(attrBtn, () => popOver(ChildShareAttrPop));
    this.onTap(clothBtn, () => popOver(ChildClothPop, 0));
    // Here 0 stands for no particular place, as it does for no particular child in the wardrobe
    // popup above.
    this.onTap(workBtn, () => popOver(ChildWorkPop, 0));
    this.onTap(birthBtn, () => popOver(ChildBirthPop));
    this.refreshOn([GEvent.CHILD_BIRTH], this.updateWork);
    const { child } = App;
    // The three managers may name the same event, and the set keeps each name once, so one event
    // does not bring several refreshes.
    this.refreshOn([...new Set([...child.events, ...child.weapons.events, ...child.wings.events])], this.updateView);
  }

  protected override initData(): void {
    this.updateWork();
    this.updateView();
  }

  private updateWork(): void {
    const { emptyGroup, power } = this.parts;
    const { family } = App.child;
    // An empty place is looked up as child 0. The result keeps a slot for each place, so a gap at
    // place 2 does not shift the child of place 3.
    const children = WORK_PLACES.map((place) => App.child.getChild(family.record.work[place] ?? 0));
    for (const [index, figure] of this.figures.entries()) show(figure, children[index]);
    // The hint and the power take turns: one child at work is enough to hide the first and show
    // the second.
    emptyGroup.visible = children.every((child) => child === undefined);
    power.visible = !emptyGroup.visible;
  }

  private updateView(): void {
    const { power, clothBtn, attrBtn, workBtn, birthBtn } = this.parts;
    // The sum covers the children at work only, each with its weapon and wings.
    power.update(App.child.family.workPower());
    // Dressing, attributes and work need at least one active child. The birth button is left out
    // of this, as it is the way to the first one.
    clothBtn.visible = attrBtn.visible = workBtn.visible = App.child.activeChildCount() > 0;
    showRedPoint(workBtn, App.child.dots.canWork());
    showRedPoint(birthBtn, App.child.dots.canBear());
  }
}

/**
 * Called for empty places too, because the figures are reused: one whose child has left gets blank
 * looks in place of the old ones. The keys are the `part` names of the three card systems.
 */
function show(figure: FigureView, child: ChildVO | undefined): void {
  const { avtar: b = "", wAvatar: w = "", wingAvatar: wing = "" } = child ?? {};
  App.child.updateAvatar({ b, w, wing }, figure);
}
