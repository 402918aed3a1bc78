/*
 * Shows the animals of a world around its figure, with the suit that they form below. The popup is
 * opened with the suit's master type, and `partsType` leads from there to that of the animals.
 * `initEvent` places the figure and creates the animals once; these then follow their own grades.
 * `updateView` therefore deals with the suit alone: its text, power, button and red point, redrawn
 * on the events of the worlds.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { dimmedUnless } from "@/advance/shared/dimmedUnless";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { CENTER, COVER, group, image, type PartsOf, Rectangle, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { centredPower } from "@/widgets/numbers/FightView";
import { bodyText, footer, insetPanel, primaryButton, roundButton, spacing, stamp } from "@/widgets/theme";
import { worldChecks } from "../redPoints";
import { worldArt } from "../worldArt";
import { WORLD_EVENTS } from "../worldEvents";
import { partsType, placeOf } from "../worlds";
import { inOneLine, partsText, trackText } from "../worldTexts";
import { CollectionSecAniItem } from "./CollectionSecAniItem";
import { WorldAttrPop } from "./WorldAttrPop";
import { WorldTrackTip } from "./WorldTrackTip";

/**
 * Used both as the size of the group and as its clipping rectangle, so the scenery and the figure
 * can't spill over the panel around it.
 */
const STAGE = { width: 460, height: 380 } as const;
/** It stands between them. */
const FIGURE_SCALE = { scaleX: 0.66, scaleY: 0.66 };
/** From the middle of the stage: one above, two below. */
const ANIMAL_PLACES = [
  { horizontalCenter: 0, verticalCenter: -128 },
  { horizontalCenter: 150, verticalCenter: 76 },
  { horizontalCenter: -150, verticalCenter: 76 },
];

const animalSkin = skin("CollectionSecAniPopUI", () => {
  const bgImg = image(COVER);
  const figure = cardFigure({ horizontalCenter: 0, verticalCenter: 8, ...FIGURE_SCALE });
  // Stretched over the whole stage, so that its middle is the stage's middle, from which
  // `ANIMAL_PLACES` is measured.
  const animalGroup = group({ left: 0, right: 0, top: 0, bottom: 0 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 8, top: 8 });
  const power = centredPower({ horizontalCenter: 0, bottom: -6 });
  const suitImg = iconView({ width: 60, height: 60 });
  const suitLab = bodyText({ flex: 1 });
  const suitBtn = primaryButton("cts_suit");
  const maxLab = stamp("public014", "jade");
  // The title is left out here because it differs from world to world; `updateView` sets it.
  const frameGroup = popGroup(
    undefined,
    group(
      { ...STAGE, alignSelf: "center", scrollRect: new Rectangle(0, 0, STAGE.width, STAGE.height) },
      bgImg,
      frameBone(CENTER),
      figure,
      animalGroup,
      attrBtn,
      power,
    ),
    insetPanel(row({ gap: spacing.md }, suitImg, suitLab)),
    footer(suitBtn, maxLab),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, bgImg, figure, suitImg, animalGroup, attrBtn, power, suitLab, suitBtn, maxLab },
  };
});

/** The animals of a world about the suit that they make up. */
export class CollectionSecAniPopUI extends RefreshingPop<PartsOf<typeof animalSkin>, [suit: number]> {
  constructor() {
    super("CollectionSecAniPopUI", animalSkin);
  }

  protected override eventsOf() {
    return WORLD_EVENTS;
  }

  protected override initEvent(): void {
    const { attrBtn, suitBtn, animalGroup } = this.parts;
    this.withParams((suit) => {
      const title = placeOf(suit)?.world.titles.suit ?? "";
      const animals = partsType(suit);
      const ruler = rowOf(placeOf(suit)?.world.type, 1);
      // The figure is that of the world's own card, not of the suit. Without a row for it the
      // stage just has no figure.
      if (ruler) this.parts.figure.showCard(ruler);
      this.onTap(suitBtn, () => App.ui.popup(null, WorldTrackTip, null, suit, 1, "cts_suit"));
      // The attributes are read at the tap, so they include whatever has been raised since the
      // popup opened.
      this.onTap(attrBtn, () =>
        App.ui.popup(null, WorldAttrPop, null, Language.getString(title), App.collectionSec.getSwordAttrTemp(suit)),
      );
      for (const [index, { sonType }] of rowsOf(animals).entries()) {
        // Places are given out in the order of the rows: the first animal stands above, the second
        // below on the right, the third below on the left. A fourth would get no place of its own
        // and keep the default position.
        animalGroup.addChild(new CollectionSecAniItem(animals, sonType).set(ANIMAL_PLACES[index] ?? {}));
      }
    });
  }

  protected override updateView(suit: number): void {
    const { parts } = this;
    const { collectionSec } = App;
    const suitRow = rowOf(suit, 1);
    const world = placeOf(suit)?.world;
    // Without the suit's row or its world there is nothing to draw, and the popup is left as it
    // is.
    if (!suitRow || !world) return;
    const grade = collectionSec.getGradeByMasAndSonType(suit);
    this.title = Language.getString(world.titles.suit);
    parts.bgImg.source = worldArt.scenery(world.type);
    parts.suitImg.source = worldArt.icon(suit, 1);
    parts.power.update(collectionSec.getSwordCap(suit));
    // Grade 0 has no effect of its own to describe, so the text of grade 1 stands in for it,
    // dimmed in the label below.
    const effect = inOneLine(trackText(suitRow, Math.max(1, grade)));
    // At the top the line about the animals and the button go, and the stamp appears. With a top
    // grade of 5, grade 4 still shows the button and grade 5 the stamp.
    const atTop = grade >= suitRow.maxgrade;
    parts.suitLab.richText = dimmedUnless(grade > 0, effect) + (atTop ? "" : `\n${partsText(suit)}`);
    parts.suitBtn.visible = !atTop;
    parts.maxLab.visible = atTop;
    showRedPoint(parts.suitBtn, worldChecks.collectionSecSwordSuitRed(suit));
  }
}
