import { Button, CENTER, type DisplayObject, FILL, type Group, group, image, rect, skin } from "@/engine";
import type { ButtonProps } from "@/widgets/theme";
import { loginArt } from "./loginArt";

const PRESSED_SCALE = 0.96;

/** Centres a window over a shade that keeps touches from what lies beneath. */
export function modal(window: DisplayObject): Group {
  return group({ ...FILL, touchThrough: false }, rect({ ...FILL, fillAlpha: 0.62 }), window.set(CENTER));
}

/** A button that is one of the login part's pictures, which is also its `icon`. */
export function pictureButton(art: string, width: number, height: number, props?: ButtonProps): Button {
  const pictureSkin = skin("PictureButton", () => {
    const iconDisplay = image(loginArt(art), FILL);
    return { root: group({ width, height }, iconDisplay), parts: { iconDisplay } };
  });
  return Object.assign(new Button(pictureSkin), { pressScale: PRESSED_SCALE }, props);
}
