/*
 * Lays out the activation show: a title picture, a showcase with the icon amid its effects, and a
 * panel of words. The entry timeline brings them in one after another, and its end is the view's
 * signal to go on. The showcase size is exported because the view computes the flight of the icon
 * from its middle.
 */
import { CENTER, column, Ease, FILL, group, image, row, skin, timeline, track } from "@/engine";
import { banner, bodyText, caption, glassPanel, glow, hint, spacing, title } from "@/widgets/theme";

export const SHOWCASE = { width: 480, height: 280 };
export const SKILL_GROUP_SIZE = 96;

export const activationShowSkin = skin("CardAndSkillActivityFarme", () => {
  const typeImg = image({ source: "activation_json.activation_title_png" });
  // Sits at 240, 140, the middle of the showcase, and stays out of the layout so that effects
  // added later don't move anything.
  const effectGroup = group({ x: SHOWCASE.width / 2, y: SHOWCASE.height / 2, includeInLayout: false });
  const skillIcon = image(CENTER);
  const size = SKILL_GROUP_SIZE;
  const skillGroup = group({ ...CENTER, width: size, height: size }, skillIcon);
  const bgImg = glow(CENTER);
  const nameTxt = title({ size: 26 });
  const descTxt = caption({ textAlign: "center" });
  const attrTxt = bodyText({ textAlign: "center" });
  // Keeps its room while hidden, so the panel doesn't jump when the hint appears.
  const closeTxt = hint("activation_close", { textAlign: "center", visible: false, keepSpace: true });
  // The page beneath has words of its own.
  const nameGroup = glassPanel(
    { gap: spacing.md },
    row({ justify: "center" }, banner(nameTxt)),
    descTxt,
    attrTxt,
    closeTxt,
  );
  const showcase = group(SHOWCASE, bgImg, effectGroup, skillGroup);
  // The title is in after 250 ms, the icon after 150 + 400 = 550 and the words after 400 + 300 =
  // 700. The last wait of 500 gives time to read, so the timeline completes at 1200.
  const show_mc = timeline(
    track(typeImg, (tween) => tween.set({ zoom: 2, alpha: 0 }).to({ zoom: 1, alpha: 1 }, 250)),
    track(skillGroup, (tween) => tween.set({ zoom: 0 }).wait(150).to({ zoom: 1.6 }, 400, Ease.backOut)),
    track(nameGroup, (tween) => tween.set({ alpha: 0 }).wait(400).to({ alpha: 1 }, 300).wait(500)),
  );
  return {
    root: group(FILL, column({ ...CENTER, width: SHOWCASE.width }, typeImg, showcase, nameGroup)),
    parts: {
      typeImg,
      bgImg,
      effectGroup,
      skillGroup,
      skillIcon,
      nameGroup,
      nameTxt,
      descTxt,
      attrTxt,
      closeTxt,
      show_mc,
    },
  };
});
