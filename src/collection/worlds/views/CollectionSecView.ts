/*
 * Builds the page of one world, where its skill can be activated and four entries lead to the
 * popups in which its parts grow. The world is fixed at construction; all grades, attributes and
 * verdicts are read from the shared collection state. initEvent wires the buttons and builds the
 * entries, and updateView then redraws page and entries together, both at the start and after each
 * world event.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { slotButton } from "@/advance/shared/views/parts/SlotButton";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, column, FILL, group, type PartsOf, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { centredPower } from "@/widgets/numbers/FightView";
import { bodyText, footer, goldPanel, page, primaryButton, roundButton, spacing } from "@/widgets/theme";
import { CollectionSecMsgProxy } from "../CollectionSecMsgProxy";
import { worldArt } from "../worldArt";
import { WORLD_EVENTS } from "../worldEvents";
import { partsType, tracksOf, type World } from "../worlds";
import { worldSkillText } from "../worldTexts";
import { CollectionSecAniPopUI } from "./CollectionSecAniPopUI";
import { CollectionSecPopUI } from "./CollectionSecPopUI";
import { CollectionSecSkillPopUI } from "./CollectionSecSkillPopUI";
import { CollectionSSUpPopUI } from "./CollectionSSUpPopUI";
import { CollectionSSwordPopUI } from "./CollectionSSwordPopUI";
import { WorldAttrPop } from "./WorldAttrPop";
import { WorldEntry } from "./WorldEntry";

const worldSkin = skin("CollectionSecView", () => {
  const nameImg = iconView({ width: 200, height: 56, horizontalCenter: 0, top: 0 });
  const stepBadge = stepView().set({ horizontalCenter: 0, top: 58 });
  const figure = cardFigure({ horizontalCenter: 0, bottom: 28 });
  const skillBtn = slotButton({ right: 0, top: 0 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 0, top: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: -4 });
  const skillLab = bodyText({ textAlign: "center" });
  const activeBtn = primaryButton("public012");
  const entryGroup = column({ gap: spacing.sm });
  const stage = group({ flex: 1 }, frameBone(CENTER), figure, nameImg, stepBadge, attrBtn, skillBtn, power);
  return {
    root: group(
      FILL,
      page({ gap: spacing.md, padding: [16, 20] }, stage, goldPanel(skillLab), entryGroup, footer(activeBtn)),
    ),
    parts: { nameImg, stepBadge, figure, skillBtn, attrBtn, power, skillLab, activeBtn, entryGroup },
  };
});

/** A world: its skill, and the ways to all that makes the skill stronger. */
export class CollectionSecView extends BaseUI<PartsOf<typeof worldSkin>> {
  /**
   * Each button is kept with a closure that knows its icon, title and note, so updateView can
   * refresh them all without knowing which track they stand for.
   */
  private readonly entries: { button: WorldEntry; show(button: WorldEntry): void }[] = [];

  constructor(private readonly world: World) {
    super("CollectionSecView", worldSkin);
  }

  protected override initEvent(): void {
    const { world } = this;
    const { type } = world;
    const { skillBtn, attrBtn, activeBtn } = this.parts;
    this.onTap(skillBtn, () => App.ui.popup(null, CollectionSecPopUI, null, rowOf(type, 1)));
    this.onTap(attrBtn, () =>
      App.ui.popup(
        null,
        WorldAttrPop,
        null,
        Language.getString("cts_world_attrs"),
        App.collectionSec.getTotalAttrTemp(),
      ),
    );
    // The verdict is asked for at the tap, so it reflects the goods and grades of that moment. The
    // request for son type 1 is handed over as a callback and concerns the world itself.
    this.onTap(activeBtn, () =>
      actOn(App.collectionSec.raiseVerdict(type), () => CollectionSecMsgProxy.requsetWorld(type, 1)),
    );
    // updateView fills the entries by walking the list built here; one that is not in the list by
    // then would stay without icon and text.
    this.addEntries();
    this.refreshOn(WORLD_EVENTS, this.updateView);
  }

  protected override initData(): void {
    const row = rowOf(this.world.type, 1);
    // The figure depends on the row alone, so it is set once here. Later updates change only its
    // filter.
    if (row) this.parts.figure.showCard(row);
    this.updateView();
  }

  private addEntries(): void {
    const { titles } = this.world;
    const { sword, skills, suit, refine } = tracksOf(this.world);
    const { collectionSec } = App;
    // The son type is left out here, as these tracks are shown by a single grade, unlike the
    // skills, which are counted by lit.
    const gradeOf = (masType: number) =>
      Language.getString("public105", collectionSec.getGradeByMasAndSonType(masType));
    // A sword or suit also gets its dot when one of its parts can be raised, since those grow
    // behind the same entry. If the sword itself must wait but one of its points is ready, the dot
    // still shows.
    const wholeGrows = (whole: number) =>
      collectionSec.canRaiseAny(whole) || collectionSec.canRaiseAny(partsType(whole));
    // Counts the skills above grade 0 against all rows: with three of seven active, the text
    // receives 3 and 7.
    const lit = () => {
      const all = rowsOf(skills);
      const active = all.filter(({ sonType }) => collectionSec.getGradeByMasAndSonType(skills, sonType) > 0);
      return Language.getString("cts_lit", active.length, all.length);
    };
    const entries = [
      this.entry(
        sword,
        titles.sword,
        () => gradeOf(sword),
        () => wholeGrows(sword),
        () => App.ui.popup(null, CollectionSSwordPopUI, null, sword),
      ),
      this.entry(
        skills,
        titles.skills,
        lit,
        () => collectionSec.canRaiseAny(skills),
        () => App.ui.popup(null, CollectionSecSkillPopUI, null, skills),
      ),
      this.entry(
        suit,
        titles.suit,
        () => gradeOf(suit),
        () => wholeGrows(suit),
        () => App.ui.popup(null, CollectionSecAniPopUI, null, suit),
      ),
      this.entry(
        refine,
        "collection14",
        () => gradeOf(refine),
        () => collectionSec.canRaiseAny(refine),
        () => App.ui.popup(null, CollectionSSUpPopUI, null, refine),
      ),
    ];
    // Lays the four entries out two to a row: sword and skills above, suit and refining below.
    // Both slices depend on the order of the array.
    for (const pair of [entries.slice(0, 2), entries.slice(2)]) {
      this.parts.entryGroup.addChild(row({ gap: spacing.sm }, ...pair));
    }
  }

  /**
   * Makes a button and registers it for updateView. Note and dot are passed as functions because
   * their answers change with the grades; title is a text key, resolved at each redraw.
   */
  private entry(
    masType: number,
    title: string,
    note: () => string,
    hasDot: () => boolean,
    open: () => void,
  ): WorldEntry {
    const button = new WorldEntry(hasDot, WORLD_EVENTS).set({ flex: 1, name: title });
    this.onTap(button, open);
    this.entries.push({
      button,
      show: () => button.show(worldArt.icon(masType, 1), Language.getString(title), note()),
    });
    return button;
  }

  private updateView(): void {
    const { parts, world } = this;
    const { collectionSec } = App;
    const step = collectionSec.getGradeByMasAndSonType(world.type);
    parts.nameImg.source = worldArt.name(world.type);
    parts.stepBadge.updateStep(step);
    // An empty list takes the dark filter off again once the world has reached step 1.
    parts.figure.figureView.filters = step > 0 ? [] : [UIFilter.getDarkFilter()];
    parts.skillBtn.show(worldArt.icon(world.type, 1), Language.getString("cts_world_skill"), step > 0);
    parts.power.update(powerOf(collectionSec.getTotalAttrTemp(world.type)));
    parts.skillLab.richText = step > 0 ? worldSkillText(world) : Language.getString("cts_asleep");
    // Activation is the step from 0 to 1, so the button goes away after it. This page offers no
    // button for later steps.
    parts.activeBtn.visible = step === 0;
    // Uses the same verdict as the tap, so dot and button agree on whether the world can be
    // activated.
    showRedPoint(parts.activeBtn, collectionSec.raiseVerdict(world.type).ok);
    for (const { button, show } of this.entries) show(button);
  }
}
