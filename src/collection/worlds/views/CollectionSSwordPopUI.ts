/*
 * Shows a world's sword with its points, the effect of the sword as a whole and the item that
 * lights the points. Two master types are at work: that of the sword, which the popup is opened
 * with, and that of its points, which `partsType` derives from it. `initEvent` does what depends
 * on the sword alone, such as the figure, the taps and the creation of the points. `updateView`
 * then fills in all that depends on grades, and runs again on the events of the worlds.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { dimmedUnless } from "@/advance/shared/dimmedUnless";
import { numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { slotButton } from "@/advance/shared/views/parts/SlotButton";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { qualityColor } from "@/core/goods/qualities";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { CENTER, COVER, column, group, image, type PartsOf, Rectangle, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { centredPower } from "@/widgets/numbers/FightView";
import { bodyText, caption, heading, insetPanel, ONE_LINE, roundButton, spacing, stamp } from "@/widgets/theme";
import { worldChecks } from "../redPoints";
import { POINT_PLACES, SWORD_CANVAS, worldArt } from "../worldArt";
import { WORLD_EVENTS } from "../worldEvents";
import { partsType, placeOf } from "../worlds";
import { inOneLine, partsText, trackText } from "../worldTexts";
import { CollectionSSPointItem, POINT_SIDE } from "./CollectionSSPointItem";
import { WorldAttrPop } from "./WorldAttrPop";
import { WorldTrackTip } from "./WorldTrackTip";

const { width, height } = SWORD_CANVAS;

const swordSkin = skin("CollectionSSwordPopUI", () => {
  const bgImg = image(COVER);
  const figure = cardFigure({ horizontalCenter: 0, bottom: 28 });
  // The line and the group of points share the origin and size of the canvas, so a place in
  // `POINT_PLACES` falls on the drawn line without any conversion.
  const lineImg = iconView({ left: 0, top: 0, width, height });
  const pointGroup = group({ left: 0, top: 0, width, height });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 8, top: 8 });
  const power = centredPower({ horizontalCenter: 0, bottom: -6 });
  const skillBtn = slotButton();
  const nameLab = heading();
  const descLab = bodyText();
  const keyIcon = smallIcon({ isJump: true });
  const tipLab = caption({ ...ONE_LINE });
  const keyGroup = row({ gap: spacing.sm, justify: "center" }, keyIcon, tipLab);
  const maxLab = stamp("public014", "jade", { alignSelf: "center" });
  const frameGroup = popGroup(
    undefined,
    group(
      { ...SWORD_CANVAS, alignSelf: "center", scrollRect: new Rectangle(0, 0, width, height) },
      bgImg,
      frameBone(CENTER),
      lineImg,
      figure,
      pointGroup,
      attrBtn,
      power,
    ),
    insetPanel(row({ gap: spacing.md }, skillBtn, column({ flex: 1, gap: spacing.xs }, nameLab, descLab))),
    keyGroup,
    maxLab,
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      bgImg,
      figure,
      lineImg,
      pointGroup,
      attrBtn,
      power,
      skillBtn,
      nameLab,
      descLab,
      keyIcon,
      tipLab,
      keyGroup,
      maxLab,
    },
  };
});

/** The sword of a world, along whose line its five points light up. */
export class CollectionSSwordPopUI extends RefreshingPop<PartsOf<typeof swordSkin>, [sword: number]> {
  /**
   * In the order of their rows, which `updateView` relies on when it gives them their grades. The
   * list is empty until `addPoints` has run.
   */
  private points: CollectionSSPointItem[] = [];

  constructor() {
    super("CollectionSSwordPopUI", swordSkin);
  }

  protected override eventsOf() {
    return WORLD_EVENTS;
  }

  protected override initEvent(): void {
    const { attrBtn, skillBtn } = this.parts;
    this.withParams((sword) => {
      const title = placeOf(sword)?.world.titles.sword ?? "";
      this.onTap(skillBtn, () => App.ui.popup(null, WorldTrackTip, null, sword, 1, title));
      // The attributes are fetched inside the handler, so a popup opened after a raise shows the
      // raised values.
      this.onTap(attrBtn, () =>
        App.ui.popup(null, WorldAttrPop, null, Language.getString(title), App.collectionSec.getSwordAttrTemp(sword)),
      );
      this.showRuler(sword);
      // The points are made here and not in `updateView`, which would otherwise add another set at
      // every redraw.
      this.addPoints(sword);
      this.parts.keyIcon.goodsTid = keyOf(partsType(sword));
    });
  }

  private showRuler(sword: number): void {
    const row = rowOf(placeOf(sword)?.world.type, 1);
    if (row) this.parts.figure.showCard(row);
  }

  private addPoints(sword: number): void {
    const type = partsType(sword);
    // An unknown world has no places, and a row without a place falls back to 0, 0, the top left
    // corner of the canvas.
    const places = POINT_PLACES[placeOf(sword)?.world.type ?? 0] ?? [];
    this.points = rowsOf(type).map(({ sonType }, index) => {
      const [x, y] = places[index] ?? [0, 0];
      // Places mark the middle of a point while x and y set its corner, hence the half side: with
      // a side of 64, a place of 100, 80 puts the corner at 68, 48.
      const point = new CollectionSSPointItem(type, sonType).set({ x: x - POINT_SIDE / 2, y: y - POINT_SIDE / 2 });
      this.onTap(point, () => App.ui.popup(null, WorldTrackTip, null, type, sonType, "cts_point"));
      return this.parts.pointGroup.addChild(point);
    });
  }

  protected override updateView(sword: number): void {
    const { parts } = this;
    const { collectionSec } = App;
    const swordRow = rowOf(sword, 1);
    const world = placeOf(sword)?.world;
    // The title, the pictures and the effect all need the world or the row, so without either the
    // popup stays as it was.
    if (!swordRow || !world) return;
    const grade = collectionSec.getGradeByMasAndSonType(sword);
    this.title = Language.getString(world.titles.sword);
    parts.bgImg.source = worldArt.scenery(world.type);
    parts.lineImg.source = worldArt.line(world.type);
    parts.power.update(collectionSec.getSwordCap(sword));
    parts.skillBtn.show(worldArt.icon(sword, 1), Language.getString("public105", grade), grade > 0);
    // Set by hand at each redraw instead of being bound, since `updateView` already runs on the
    // events that matter.
    showRedPoint(parts.skillBtn, worldChecks.collectionSecSwordSuitRed(sword));
    parts.nameLab.text = swordRow.name ?? "";
    // At grade 0 the text of grade 1 is used, so the player sees what activation will bring;
    // `dimmedUnless` below marks it as not yet gained.
    const effect = inOneLine(trackText(swordRow, Math.max(1, grade)));
    const atTop = grade >= swordRow.maxgrade;
    // The second line, on the state of the parts, is dropped at the top, where no further raise
    // depends on them.
    parts.descLab.richText = dimmedUnless(grade > 0, effect) + (atTop ? "" : `\n${partsText(sword)}`);
    parts.keyGroup.visible = !atTop;
    parts.maxLab.visible = atTop;
    parts.tipLab.richText = keyText(partsType(sword));
    for (const [index, point] of this.points.entries()) {
      // Son types start at 1 and list indexes at 0, so index 0 reads son type 1. This holds as
      // long as `rowsOf` gives the rows in the order of their son types, without gaps.
      point.show(collectionSec.getGradeByMasAndSonType(partsType(sword), index + 1));
    }
  }
}

/** What lights the points. */
function keyOf(points: number): number {
  // The item comes from the cost of the first point and stands for all of them. Without a row or a
  // cost the key is 0.
  const [key = 0] = numbersOf(rowOf(points, 1)?.cost);
  return key;
}

/** With how many of it the player has. */
function keyText(points: number): string {
  // The count is read at each call, so `updateView` has to ask for the text again to keep it
  // current. An item without a template or a name gives an empty text.
  const key = keyOf(points);
  const { name, qua = 0 } = TemplateManager.getGoodsTempsById(key) ?? {};
  if (!name) return "";
  return Language.getString("collection09", StringUtil.addColor(name, qualityColor(qua)), App.goods.getCountByTId(key));
}
