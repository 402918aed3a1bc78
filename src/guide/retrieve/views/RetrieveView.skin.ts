import { list, scroller, skin } from "@/engine";
import { bodyText, caption, footer, page, pageBanner, primaryButton, spacing } from "@/widgets/theme";
import { RetrieveItem } from "./RetrieveItem";

export const retrieveViewSkin = skin("RetrieveView", () => {
  const typeList = list({ renderer: RetrieveItem, gap: spacing.sm });
  const emptyLab = bodyText("retrieve_none", { textAlign: "center" });
  const allBtn = primaryButton("retrieve_all");
  const root = page(
    pageBanner("daily_json.retrieve_banner_png"),
    caption("retrieve_1", { textAlign: "center" }),
    emptyLab,
    scroller({ flex: 1 }, typeList),
    footer(allBtn),
  );
  return { root, parts: { typeList, emptyLab, allBtn } };
});
