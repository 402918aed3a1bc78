/*
 * Builds the fixed layout of the dark shadow's area page: the background, a panel for the time
 * before activation, a panel for the king, and the scrolling map with the collect button over it.
 * Nothing is filled in or decided here. The nodes handed out as parts get their texts, visibility
 * and taps from the view, and the areas group stays empty until the view adds its items.
 */
import { column, FILL, group, image, row, scroller, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  bodyText,
  caption,
  colors,
  glassPanel,
  heading,
  linkButton,
  ONE_LINE,
  primaryButton,
  roundButton,
  spacing,
} from "@/widgets/theme";
import { shadowArt } from "../shadowArt";
import { EMPTY_SKY, SHADOW_MAP } from "./shadowLayout";

export const areaViewSkin = skin("DarkShadowAreaView", () => {
  const condition = () => ({ txt: bodyText({ flex: 1 }), btn: linkButton("dsa_go") });
  // Each call makes its own text and button, so the two rows share nothing. Their order matters:
  // the view pairs them by index with the activation conditions and with what their buttons open.
  const conditions = [condition(), condition()];
  const openBtn = primaryButton("dsa_18");
  const rewardList = rewardStrip({ size: 52 });
  const preGroup = glassPanel(
    { padding: [spacing.sm, spacing.md], gap: spacing.xs },
    ...conditions.map(({ txt, btn }) => row({ gap: spacing.sm }, txt, btn)),
    row({ gap: spacing.sm }, caption("taskworld9", ONE_LINE), rewardList.set({ flex: 1 }), openBtn),
  );

  const kingHead = personHead({ size: 64 });
  const nameTxt = heading(ONE_LINE);
  const countTxt = caption();
  const timeTxt = countdown("dsa_5", { textColor: colors.warning });
  const challengeBtn = primaryButton("dsa_19");
  const topGroup = glassPanel(
    { padding: [spacing.sm, spacing.md] },
    row(
      { gap: spacing.md },
      kingHead,
      column({ flex: 1, align: "start", gap: 2 }, nameTxt, countTxt),
      timeTxt,
      challengeBtn,
    ),
  );

  // Shifted up by EMPTY_SKY, so a child at y 40 lies at the top edge of the scrolled content. The
  // wrapper is 1030 - 40 = 990 high, which ends the scrolling exactly at the map's bottom.
  const areas = group({ ...SHADOW_MAP, horizontalCenter: 0, top: -EMPTY_SKY });
  const map = group({ left: 0, right: 0, height: SHADOW_MAP.height - EMPTY_SKY }, areas);
  const collectBtn = roundButton(shadowArt.output, "dsa_collect_all");
  const root = group(
    FILL,
    image({ ...FILL, fillMode: "cover", source: sceneryName("dark_shadow") }),
    column(
      { ...FILL, padding: spacing.sm, gap: spacing.sm },
      preGroup,
      topGroup,
      group({ flex: 1 }, scroller(FILL, map), group({ right: 6, bottom: 10, width: 80 }, collectBtn)),
    ),
  );
  return {
    root,
    parts: {
      conditions,
      openBtn,
      rewardList,
      preGroup,
      kingHead,
      nameTxt,
      countTxt,
      timeTxt,
      challengeBtn,
      topGroup,
      areas,
      collectBtn,
    },
  };
});
