import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { caption, lock, ONE_LINE, outlinedText, pill, redDot } from "@/widgets/theme";
import { TIME_WORLDS, type TimeWorld } from "../protocol";
import { isWorldOpen, worldDot } from "../redPoints";
import { PORTAL_SIZE, timeArt } from "../timeArt";

/** Where the portals float, from the nearest to the farthest. */
const PLACES = [
  { x: 40, y: 430 },
  { x: 306, y: 260 },
  { x: 70, y: 70 },
] as const;

const portalSkin = skin("SpacetimePortal", () => {
  const iconImg = iconView(FILL);
  const lockImg = lock({ horizontalCenter: 0, top: 66, width: 44, height: 44 });
  const nameTxt = outlinedText({ ...ONE_LINE, size: 22, horizontalCenter: 0, bottom: 6 });
  const dot = redDot({ right: 26, top: 20, visible: false });
  const root = group({ width: PORTAL_SIZE, height: PORTAL_SIZE, touchThrough: false }, iconImg, lockImg, nameTxt, dot);
  return { root, parts: { iconImg, lockImg, nameTxt, dot } };
});

/** The way into one of the worlds. */
class SpacetimePortal extends BaseUI<PartsOf<typeof portalSkin>> {
  constructor(private readonly world: TimeWorld) {
    super("SpacetimePortal", portalSkin);
    this.name = `world${world}`;
    this.parts.nameTxt.text = Language.getString(`time_world_${world}`);
  }

  protected override initEvent(): void {
    const { world } = this;
    this.onTap(this, () => SwitchHelps.openPVP(world - 1));
    const { check, events } = worldDot(world);
    bindRedPoint(this.parts.dot, check, events);
    this.refreshOn([GEvent.CHAPTER_CHANGE, GEvent.FUNC_OPEN_CHANGE], this.updateView);
  }

  protected override initData(): void {
    this.parts.iconImg.source = timeArt.portal(this.world);
    this.updateView();
  }

  private updateView(): void {
    const { iconImg, lockImg } = this.parts;
    const isOpen = isWorldOpen(this.world);
    lockImg.visible = !isOpen;
    if (isOpen) GlobalUtils.deleteMask(iconImg);
    else GlobalUtils.setDarkMask(iconImg);
  }
}

const doorSkin = skin("SpacetimeDoorView", () => {
  const portals = TIME_WORLDS.map((world, index) => new SpacetimePortal(world).set(PLACES[index] ?? PLACES[0]));
  const note = pill({ horizontalCenter: 0, top: 16 }, caption("time_door_choose", ONE_LINE));
  return { root: group(FILL, ...portals, note), parts: {} };
});

/** The three worlds behind the open door. */
export class SpacetimeDoorView extends BaseUI<PartsOf<typeof doorSkin>> {
  constructor() {
    super("SpacetimeDoorView", doorSkin);
  }
}
