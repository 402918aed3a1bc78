import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { column, type DisplayObject, Group, image } from "@/engine";
import { colors, lock, ONE_LINE, outlinedText } from "@/widgets/theme";
import { buildingPicture, ROAD, worldPicture } from "../roadLayout";
import { type WorldChapter, worldChapters } from "../rules";

const DOOR_ROOM = 300;
const STEP = 170;
const FOOT_ROOM = 40;
const SWING = 120;
const PICTURE = { width: 120, height: 120 };

/** The content of the world map's scroller: the world chapters zigzag up a mountain, with the door at its top. */
export class TaskWorldMapView extends Group {
  readonly places = new Map<WorldChapter, DisplayObject>();
  readonly door = column(
    { horizontalCenter: 0, top: 70 },
    image({ source: worldPicture("door"), ...PICTURE }),
    outlinedText("world_door", { ...ONE_LINE, size: 24 }),
  );

  constructor() {
    super();
    const chapters = worldChapters().reverse();
    this.set({ width: ROAD.width, height: DOOR_ROOM + chapters.length * STEP + FOOT_ROOM });
    this.addChild(
      image({ source: "task_world_jpg", width: ROAD.width, height: DOOR_ROOM + chapters.length * STEP + FOOT_ROOM }),
    );
    this.addChild(this.door);
    for (const [index, chapter] of chapters.entries()) {
      const where = {
        name: `worldChapter${chapter.chapter}`,
        top: DOOR_ROOM + index * STEP,
        horizontalCenter: index % 2 ? -SWING : SWING,
      };
      this.places.set(chapter, this.addChild(placeOf(chapter).set(where)));
    }
  }
}

function placeOf({ chapter, name, min, max }: WorldChapter): Group {
  const current = App.world.getWorldChapter(App.playerVo.chapter);
  const textColor = chapter === current ? colors.gain : colors.text;
  return column(
    { align: "center" },
    image({ source: buildingPicture(chapter), ...PICTURE }),
    outlinedText({ ...ONE_LINE, text: name, size: 22, textColor }),
    outlinedText({ ...ONE_LINE, text: Language.getString("taskworld3", min, max), size: 16 }),
    lock({ visible: chapter > current, includeInLayout: false, x: 90, y: 86 }),
  );
}
