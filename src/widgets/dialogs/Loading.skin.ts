import { CENTER, FILL, group, image, skin } from "@/engine";

const SIZE = 96;
const MIDDLE = { ...CENTER, width: SIZE, height: SIZE, anchorOffsetX: SIZE / 2, anchorOffsetY: SIZE / 2 };

export const loadingSkin = skin("Loading", () => {
  const backImg = image("core_json.core_loading_png", MIDDLE);
  const ring = image("core_json.core_loading_img_png", MIDDLE);
  return { root: group({ ...FILL, touchThrough: false }, backImg, ring), parts: { backImg, ring } };
});
