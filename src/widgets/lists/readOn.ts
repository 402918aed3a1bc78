import { type Group, group, type Scroller } from "@/engine";
import { TweenPlugin } from "../effects/TweenPlugin";
import { themeImage } from "../theme";

const CORNER = { right: 12, bottom: 10, width: 0, height: 0, touchEnabled: false, touchChildren: false } as const;
const CHEVRON = { width: 14, height: 22, anchorOffsetX: 7, anchorOffsetY: 11, rotation: 90 } as const;
/** Whoever has scrolled further than this has understood. */
const UNREAD = 5;

/** Gives a text that scrolls an arrow at its foot, which shows until the player reads on. */
export function readOn<V extends Group>(text: Scroller<V>): Scroller<V> {
  const arrow = text.addChild(group(CORNER, themeImage("chevron", CHEVRON)));
  const showArrow = () => {
    arrow.visible = text.maxScrollV > 0 && text.scrollV <= UNREAD;
  };
  text.on("scroll", showArrow);
  text.viewport.on("contentResize", showArrow);
  showArrow();
  TweenPlugin.showFloatTween(arrow);
  return text;
}
