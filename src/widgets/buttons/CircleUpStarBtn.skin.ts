/*
 * Builds a round button for raising stars: a star row with a counter on top, a ringed disc in the
 * middle and a pill with the label below. The `max` state changes only the face picture and the
 * colour of the verb.
 */
import { alter, CENTER, column, group, image, type PartsOf, row, skin } from "@/engine";
import { coolingCircle } from "../progress/CoolingCircle";
import { colors, fontFamilies, ONE_LINE, outlinedText, pill, starRow, valueText } from "../theme";
import { widgetArt } from "../widgetArt";

const RING = { width: 124, height: 124 } as const;

export const starUpSkin = skin("CircleUpStarBtn", () => {
  const stars = starRow({ scaleX: 0.75, scaleY: 0.75 });
  const starCount = outlinedText({ wordWrap: false, textColor: colors.textGold });
  // The fill has the same size as the track, so the two rings coincide when stacked in the disc.
  const ring = coolingCircle(image(widgetArt("ring_fill"), RING));
  const face = image(widgetArt("star_up_face"), CENTER);
  const verb = valueText({
    ...ONE_LINE,
    ...CENTER,
    size: 28,
    fontFamily: fontFamilies.title,
    textColor: colors.textOnGold,
  });
  const iconDisplay = image({ right: 8, top: 8 });
  const labelDisplay = outlinedText({ ...ONE_LINE, flex: 1 });
  const count = pill({ width: 100, height: 26, padding: [0, 8] }, labelDisplay);
  // Later children are drawn over earlier ones: the fill covers the track, and the verb and icon
  // stay above the face.
  const disc = group(RING, image(widgetArt("ring_track")), ring, face, verb, iconDisplay);
  return {
    root: column({ width: 140, gap: 2 }, row({ height: 28, justify: "center" }, stars, starCount), disc, count),
    parts: { stars, starCount, ring, verb, labelDisplay, iconDisplay },
    states: { max: [alter(face, { source: widgetArt("star_up_max") }), alter(verb, { textColor: colors.white })] },
  };
});

export type StarUpParts = PartsOf<typeof starUpSkin>;
