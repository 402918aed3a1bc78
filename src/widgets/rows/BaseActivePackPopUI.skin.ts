import { CENTER, group, type PartsOf, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { priceButton } from "../buttons/SimpleEffectBtn3";
import { popGroup } from "../frame/PopGroup";
import { caption, heading, insetPanel, ONE_LINE, sectionHeading, stamp } from "../theme";

export const activePackSkin = skin("BaseActivePackPopUI", () => {
  const titleLab2 = heading(ONE_LINE);
  const dataGroup = rewardStrip();
  const titleLab3 = heading(ONE_LINE);
  const dataGroup2 = rewardStrip();
  const secondSection = insetPanel(sectionHeading(titleLab3), dataGroup2);
  const buyLimitLab = caption(ONE_LINE);
  const buyBtn = priceButton(CENTER);
  const haveBuyImg = stamp("pack_bought", "jade", { ...CENTER, visible: false });
  const root = popGroup(
    undefined,
    { gap: 12 },
    insetPanel(sectionHeading(titleLab2), dataGroup),
    secondSection,
    buyLimitLab,
    group({ height: 56 }, buyBtn, haveBuyImg),
  );
  return {
    root,
    parts: {
      popGroup: root,
      titleLab2,
      dataGroup,
      secondSection,
      titleLab3,
      dataGroup2,
      buyLimitLab,
      buyBtn,
      haveBuyImg,
    },
  };
});

export type ActivePackParts = PartsOf<typeof activePackSkin>;
