/*
 * Lists the world chapters as stretches of a vertical map with the space-time door on top. The
 * list holds its places from the door downwards, and each item works out its side, picture, colour
 * and lock from its place and the player's chapter. The same item class draws both chapters and
 * the door, switching its door parts on or off.
 */
import { App } from "@/core/App";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { ColumnLayout, column, FILL, group, ItemRenderer, image, List, type PartsOf, skin } from "@/engine";
import { colors, lock, ONE_LINE, outlinedText, redDot } from "@/widgets/theme";
import { mapDot } from "../redPoints";
import { buildingPicture, STRETCH, worldPicture } from "../roadLayout";
import { type WorldChapter, worldChapters } from "../rules";
import { WorldEffect } from "../worldEffects";

/**
 * A plain string, so that a comparison with it tells the door from the chapter objects in the same
 * list.
 */
export const DOOR = "door";
export type MapPlace = WorldChapter | typeof DOOR;

const PICTURE = 104;

const stretchSkin = skin("TaskWorldMapItem", () => {
  // Reaches one unit below the stretch, so that it overlaps the next one and leaves no gap between
  // the pictures.
  const bgImg = image({ ...FILL, bottom: -1, touchEnabled: false });
  const placeImg = image({ width: PICTURE, height: PICTURE });
  const nameTxt = outlinedText({ ...ONE_LINE, size: 22 });
  const rangeTxt = outlinedText({ ...ONE_LINE, size: 16 });
  const lockImg = lock({ right: 0, bottom: 0 });
  const doorDot = redDot({ right: 0, top: 0 });
  // Holds the red dot and the vortex, so one visibility flag covers everything that belongs to the
  // door.
  const doorGroup = group(FILL, doorDot);
  const picture = group({ width: PICTURE, height: PICTURE }, placeImg, doorGroup, lockImg);
  const place = column({ top: 24, align: "center" }, picture, nameTxt, rangeTxt);
  const root = group({ width: STRETCH.width, height: STRETCH.height }, bgImg, place);
  return { root, parts: { bgImg, place, placeImg, nameTxt, rangeTxt, lockImg, doorGroup, doorDot } };
});

/** A stretch of the map, with its world chapter or the space-time door. */
class TaskWorldMapItem extends ItemRenderer<MapPlace, PartsOf<typeof stretchSkin>> {
  override touchThrough = true;
  private readonly vortex = App.uiEffFactory.getMovieEffect();

  constructor() {
    super(stretchSkin);
    // Index 0 puts the vortex beneath the red dot. It is placed at 52, 52, the middle of the
    // picture.
    this.parts.doorGroup.addChildAt(this.vortex.set({ x: PICTURE / 2, y: PICTURE / 2, includeInLayout: false }), 0);
    bindRedPoint(this.parts.doorDot, mapDot.check, mapDot.events);
  }

  /**
   * An item may be given another place later, so every property is written for both kinds. A value
   * set for chapters alone would linger on the door.
   */
  protected override dataChanged(data: MapPlace): void {
    const { bgImg, place, placeImg, nameTxt, rangeTxt, lockImg } = this.parts;
    const land = data === DOOR ? undefined : data;
    const current = App.world.getWorldChapter(App.playerVo.chapter);
    // Even numbers lie to the right and odd ones to the left. The door counts as one more than the
    // number of chapters, which carries the zigzag on: after 8 chapters it counts as 9 and lies to
    // the left.
    const isRight = (land?.chapter ?? worldChapters().length + 1) % 2 === 0;
    bgImg.source = `task_world_${isRight ? "right" : "left"}_jpg`;
    place.set({
      name: `worldChapter${land?.chapter ?? ""}`,
      horizontalCenter: isRight ? STRETCH.swing : -STRETCH.swing,
    });
    placeImg.source = land ? buildingPicture(land.chapter) : worldPicture("door");
    nameTxt.text = land?.name ?? Language.getString("world_door");
    nameTxt.textColor = land?.chapter === current ? colors.gain : colors.text;
    rangeTxt.text = land ? Language.getString("taskworld3", land.min, land.max) : "";
    // The current world chapter and those before it are unlocked, and the door never shows this
    // lock.
    lockImg.visible = land !== undefined && land.chapter > current;
    this.updateSpacetimeDoor(!land);
  }

  /**
   * The vortex is stopped for chapters, or it would go on playing unseen in an item that showed
   * the door before.
   */
  private updateSpacetimeDoor(isDoor: boolean): void {
    this.parts.doorGroup.visible = isDoor;
    if (isDoor) this.vortex.play(WorldEffect.ui_xuanwo);
    else this.vortex.stop();
  }
}

/** The world chapters zigzag up from peak to peak, to the door. Only the stretches in view exist. */
export class TaskWorldMapView extends List<MapPlace, TaskWorldMapItem> {
  constructor() {
    super(TaskWorldMapItem);
    this.layout = new ColumnLayout();
    // Three chapters give door, 3, 2, 1 from top to bottom. reverse() works in place, so
    // worldChapters() has to hand out an array that nobody else relies on.
    this.items = [DOOR, ...worldChapters().reverse()];
  }
}
