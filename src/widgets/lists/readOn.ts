import { type Group, group, type Props, type Scroller } from "@/engine";
import { TweenPlugin } from "../effects/TweenPlugin";
import { themeImage } from "../theme";

const FOOT = { bottom: -7, width: 0, height: 0, touchEnabled: false, touchChildren: false } as const;
const CHEVRON = { width: 14, height: 22, anchorOffsetX: 7, anchorOffsetY: 11, rotation: 90 } as const;
/** Whoever has scrolled further than this has understood. */
const UNREAD = 5;

/** Gives a text that scrolls an arrow at its foot, which shows until the player reads on. `place` keeps it off buttons. */
export function readOn<V extends Group>(text: Scroller<V>, place: Props<Group> = { right: 12 }): Scroller<V> {
  const arrow = text.addChild(group({ ...FOOT, ...place }, themeImage("chevron", CHEVRON)));
  const showArrow = () => {
    arrow.visible = text.maxScrollV > 0 && text.scrollV <= UNREAD;
  };
  text.on("scroll", showArrow);
  text.viewport.on("contentResize", showArrow);
  showArrow();
  TweenPlugin.showFloatTween(arrow);
  return text;
}
