import { CENTER, column, type DisplayObject, Ease, FILL, group, image, timeline, track } from "@/engine";
import { frameMetrics } from "../theme";

const TITLE = { width: 280, height: 76 };

/** A gold-edged band across the middle of the screen, under a title that slams down on its upper edge. */
export function showBand(titlePicture: string, ...content: DisplayObject[]) {
  const backImg = image("kit_json.kit_band_png", FILL);
  const titleImg = image(titlePicture, { ...TITLE, x: -TITLE.width / 2, y: -TITLE.height / 2 });
  const titleGroup = group({ x: frameMetrics.width / 2, includeInLayout: false, touchChildren: false }, titleImg);
  const body = column({ ...FILL, padding: { top: 44, bottom: 14, left: 30, right: 30 }, gap: 8 }, ...content);
  const show_mc = timeline(
    track(backImg, (tween) => tween.set({ alpha: 0 }).to({ alpha: 1 }, 150)),
    track(titleImg, (tween) => tween.set({ alpha: 0, zoom: 2.4 }).to({ alpha: 1, zoom: 1 }, 250, Ease.quadIn)),
  );
  return {
    root: group(FILL, group({ ...CENTER, width: frameMetrics.width }, backImg, titleGroup, body)),
    parts: { backImg, titleGroup, titleImg, show_mc },
  };
}
