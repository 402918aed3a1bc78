/*
 * Lays out the full-screen show of a new card and the timeline by which it appears. Backdrop and
 * colour wash fill the screen, while the rest sits in a centred box of the frame's size, so that
 * the fixed distances hold on screens of other sizes. The frame fills the parts, adds its effects
 * to the empty group and plays the timeline, whose end is its signal to start taking taps.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { CENTER, COVER, FILL, group, image, rect, skin, timeline, track } from "@/engine";
import { legendNameGroup, nameGroup } from "@/widgets/names/nameGroups";
import { centredPower } from "@/widgets/numbers/FightView";
import { frameMetrics, goldPill, heading, outlinedText, stamp, textSizes } from "@/widgets/theme";
import { showArt } from "../showArt";
import { GoodsEmojiView } from "./GoodsEmojiView";

const FIGURE_SCALE = 1.3;
/** Below the gain in power, which shows at the same time. */
const TITLE_TOP = 104;

export const awardAvatarSkin = skin("GoodsAwardAvatarFrame", () => {
  const backImg = image({ ...COVER, source: showArt.backdrop });
  const qualityWash = rect({ ...FILL, fillAlpha: 0.16 });
  const titleImg = image({ source: showArt.title, horizontalCenter: 0, top: TITLE_TOP });
  const typeLab = heading({ wordWrap: false });
  const typeGroup = goldPill({ horizontalCenter: 0, top: 192, height: 36 }, typeLab);
  // A group without size in the middle, so that effects added to it are placed from the centre.
  const effGroup = group({ ...CENTER, width: 0, height: 0 });
  const figure = cardFigure({ ...CENTER, scaleX: FIGURE_SCALE, scaleY: FIGURE_SCALE });
  const namePlate = nameGroup({ left: 24, top: 220 });
  // Shares its corner with the plain name plate; the frame shows one of the two.
  const legendPlate = legendNameGroup({ left: 24, top: 240, visible: false });
  const newImg = stamp("show_new", "jade", { right: 40, top: 230, visible: false });
  const power = centredPower({ horizontalCenter: 0, top: 668 });
  const godForce = godForceAttrView({ horizontalCenter: 0, top: 730 });
  const emojiView = new GoodsEmojiView().set({ horizontalCenter: 0, top: 782 });
  const closeLab = outlinedText("", { horizontalCenter: 0, bottom: 36, size: textSizes.body });
  const { width, height } = frameMetrics;
  const heads = [titleImg, typeGroup, namePlate, legendPlate, newImg];
  // Order is depth here: effects lie behind the figure, and titles and plates in front of it.
  const content = group({ ...CENTER, width, height }, effGroup, figure, ...heads, power, godForce, emojiView, closeLab);

  // The title slides down from 64 to 104 as it fades in. The closing line waits 400 ms and fades
  // for 200, so it ends last, at 600 ms; a longer track would also delay the moment from which a
  // tap closes the show.
  const show_mc = timeline(
    track(titleImg, (tween) => tween.set({ alpha: 0, top: TITLE_TOP - 40 }).to({ alpha: 1, top: TITLE_TOP }, 250)),
    track(figure, (tween) => tween.set({ alpha: 0 }).to({ alpha: 1 }, 400)),
    track(closeLab, (tween) => tween.set({ alpha: 0 }).wait(400).to({ alpha: 1 }, 200)),
  );
  // Children take no touches, so a tap anywhere lands on the frame itself, which is what it
  // listens to.
  return {
    root: group({ ...FILL, touchChildren: false }, rect(FILL), backImg, qualityWash, content),
    parts: {
      qualityWash,
      typeGroup,
      typeLab,
      effGroup,
      figure,
      namePlate,
      legendPlate,
      newImg,
      power,
      godForce,
      emojiView,
      closeLab,
      show_mc,
    },
  };
});
