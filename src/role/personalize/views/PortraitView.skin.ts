import { column, list, row, scroller, skin, tileList } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { headView } from "@/widgets/names/BaseHeadView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  bodyText,
  caption,
  footer,
  goldPanel,
  heading,
  insetPanel,
  page,
  primaryButton,
  secondaryButton,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { HeadBtnItem } from "./HeadBtnItem";
import { HeadImageItem } from "./HeadImageItem";

export const portraitViewSkin = skin("PortraitView", () => {
  const preview = headView({ size: 120 });
  const nameTxt = heading({ size: 24 });
  const powerTxt = bodyText();
  const sourceTxt = caption();
  const showBtn = smallButton("personalize_show");
  const attrs = attrComparison();
  const groupList = list({ renderer: HeadBtnItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const entryList = tileList({ renderer: HeadImageItem, columns: 4, gap: 10, lineGap: 4, requireSelection: true });
  const cost = costLine();
  const useBtn = secondaryButton("418");
  const raiseBtn = primaryButton();
  const maxImg = stamp("personalize_max");
  const details = row({ gap: 16 }, preview, column({ flex: 1, gap: 6 }, nameTxt, powerTxt, sourceTxt), showBtn);
  return {
    root: page(
      { gap: spacing.sm },
      goldPanel({ height: 220, justify: "center" }, details, attrs),
      groupList,
      insetPanel({ flex: 1 }, scroller({ flex: 1 }, entryList)),
      cost,
      footer({ height: 68 }, useBtn, raiseBtn, maxImg),
    ),
    parts: {
      preview,
      nameTxt,
      powerTxt,
      sourceTxt,
      showBtn,
      attrs,
      groupList,
      entryList,
      cost,
      useBtn,
      raiseBtn,
      maxImg,
    },
  };
});
