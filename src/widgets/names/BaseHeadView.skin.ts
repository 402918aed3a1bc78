/*
 * Builds the layers of a head from back to front: ground, portrait, frame, all centred on one
 * square. Portrait and frame get their size here, before any picture is shown, so whatever the
 * view puts in later is stretched to it.
 */
import { CENTER, group, image, skin } from "@/engine";
import { widgetArt } from "../widgetArt";
import { Decoration } from "./Decoration";

export const HEAD_SIDE = 80;
const PORTRAIT_SIDE = 72;
/** A frame's ornaments reach beyond the head. */
const FRAME_SIDE = 96;

function centred(side: number): Decoration {
  const decoration = new Decoration().set(CENTER);
  decoration.fit({ width: side, height: side });
  return decoration;
}

export const headSkin = skin("BaseHeadView", () => {
  const headImg = centred(PORTRAIT_SIDE);
  const frameImg = centred(FRAME_SIDE);
  const root = group(
    { width: HEAD_SIDE, height: HEAD_SIDE },
    image(widgetArt("head_ground"), CENTER),
    headImg,
    frameImg,
  );
  return { root, parts: { headImg, frameImg } };
});
