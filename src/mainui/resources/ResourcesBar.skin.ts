/*
 * Lays out the top of the main screen: the player's head, name, level and power on the left, two
 * currency counters on the right and the chapter in a pill below. It sets places and limits only,
 * and ResourcesBar fills in the values through the returned parts.
 */
import { Currency } from "@/core/goods/currencies";
import { CENTER, FILL, group, image, row, skin } from "@/engine";
import { CurrencyPill } from "@/widgets/frame/CurrencyPill";
import { headView as head } from "@/widgets/names/BaseHeadView";
import { bodyText, caption, colors, figure, ONE_LINE, pill, smallQuietButton } from "@/widgets/theme";
import { barMetrics } from "../barMetrics";
import { mainArt } from "../mainArt";

const { margin, headerHeight, buttonsTop, leftWidth } = barMetrics;
/** The map darkens towards the header, so that the top bar stands out from any scenery. */
const SHADE_HEIGHT = 150;
/**
 * The head spans 9 to 79 from the left, so the texts begin 13 pixels to the right of it.
 */
const TEXT_LEFT = 92;
const QUALITY_TAG = { left: 2, top: 2, width: 36, height: 16 };
/**
 * Names and numbers vary in length, so these texts shrink to their maxWidth instead of wrapping
 * into a second line.
 */
const LINE = { wordWrap: false, overflow: "shrink" } as const;

export const resourcesBarSkin = skin("ResourcesBar", () => {
  const headView = head({ left: 9, top: 7, size: 70 });
  const nameTxt = bodyText({ ...LINE, maxWidth: 110 });
  const gradeNum = bodyText({ ...LINE, textColor: colors.textGold, maxWidth: 96 });
  const fightView = figure({ ...LINE, maxWidth: 190 });
  const goldBtn = new CurrencyPill(Currency.gold);
  const pointBtn = new CurrencyPill(Currency.point);
  const chapterTxt = caption({ ...ONE_LINE, textColor: colors.text, flex: 1 });
  // Starts hidden, since only a player whose isGM is set gets to see it.
  const gmImg = smallQuietButton("main_gm", { width: 52, scaleX: 0.7, scaleY: 0.7, visible: false });
  const quaTxt = caption({ ...CENTER, ...ONE_LINE, size: 12, textColor: colors.text });
  // Hidden until the settings are known to ask for less than high quality. Its children take no
  // touches of their own.
  const quaGroup = group({ ...QUALITY_TAG, touchChildren: false, visible: false }, image(mainArt("tag"), FILL), quaTxt);
  // Children are drawn in this order, so the quality tag and the gear must follow the head to lie
  // on top of it. The header's group does not let touches through, which keeps taps between the
  // buttons from reaching the map.
  const root = group(
    { left: 0, right: 0, top: 0 },
    image(mainArt("shade"), { left: 0, right: 0, top: headerHeight, height: SHADE_HEIGHT }),
    group({ left: 0, right: 0, height: headerHeight, touchThrough: false }, image(mainArt("header"), FILL)),
    headView,
    quaGroup,
    image(mainArt("gear"), { left: 62, top: 3 }),
    row({ left: TEXT_LEFT, top: 8, height: 30, gap: 8 }, nameTxt, gradeNum),
    row({ left: TEXT_LEFT, top: 42, height: 34, gap: 8 }, fightView, gmImg),
    row({ right: margin, top: 8, gap: margin }, goldBtn, pointBtn),
    pill({ left: margin, top: buttonsTop, width: leftWidth - 2 * margin, padding: [0, 12] }, chapterTxt),
  );
  const player = { headView, quaGroup, quaTxt, nameTxt, gradeNum, fightView };
  return { root, parts: { ...player, goldBtn, pointBtn, chapterTxt, gmImg } };
});
