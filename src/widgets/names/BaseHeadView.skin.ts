import { CENTER, group, image, skin } from "@/engine";
import { widgetArt } from "../widgetArt";
import { vipBadge } from "./BaseVipView";
import { Decoration } from "./Decoration";

export const HEAD_SIDE = 80;
const PORTRAIT_SIDE = 72;
/** A frame's ornaments reach beyond the head. */
const FRAME_SIDE = 96;
const BADGE_SCALE = 0.75;

function centred(side: number): Decoration {
  const decoration = new Decoration().set(CENTER);
  decoration.fit({ width: side, height: side });
  return decoration;
}

export const headSkin = skin("BaseHeadView", () => {
  const headImg = centred(PORTRAIT_SIDE);
  const frameImg = centred(FRAME_SIDE);
  const vipView = vipBadge({
    horizontalCenter: 0,
    bottom: -6,
    scaleX: BADGE_SCALE,
    scaleY: BADGE_SCALE,
    visible: false,
  });
  const root = group(
    { width: HEAD_SIDE, height: HEAD_SIDE },
    image(widgetArt("head_ground"), CENTER),
    headImg,
    frameImg,
    vipView,
  );
  return { root, parts: { headImg, frameImg, vipView } };
});
