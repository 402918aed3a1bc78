import { CENTER, FILL, group, image, skin } from "@/engine";
import { loginArt } from "./kit/loginArt";

/** The size of the painting, which is scaled to cover the stage. */
export const SCENE = { width: 720, height: 1280 } as const;
/** How far the top of the moon is above the painting's middle. */
export const MOON_TOP = 258;

export const loginBackSkin = skin("LoginBackView", () => {
  const island = image(loginArt("login_island", "webp"), { x: 120, y: 410 });
  const cranes = image(loginArt("login_cranes"), { x: 90, y: 500 });
  const farCloud = image(loginArt("login_cloud"), { x: 380, y: 600, alpha: 0.7 });
  const nearCloud = image(loginArt("login_cloud"), { x: -30, y: 700 });
  const lanterns = group(FILL);
  const sky = image(loginArt("login_bg", "webp"), FILL);
  const scene = group({ ...SCENE, ...CENTER }, sky, farCloud, island, nearCloud, cranes, lanterns);

  const logo = image(loginArt("login_logo"), { horizontalCenter: 0 });
  return {
    root: group(FILL, scene, logo),
    parts: { scene, island, cranes, farCloud, nearCloud, lanterns, logo },
  };
});
