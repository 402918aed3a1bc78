/*
 * Builds the page from top to bottom: banner, empty notice, list of types and the button for all
 * of them.
 */
import { image, list, skin } from "@/engine";
import { listWithHowTo } from "@/widgets/kit/howTo";
import { bodyText, footer, page, primaryButton, spacing } from "@/widgets/theme";
import { RetrieveItem } from "./RetrieveItem";

export const retrieveViewSkin = skin("RetrieveView", () => {
  const typeList = list({ renderer: RetrieveItem, gap: spacing.sm });
  // Built along with the list; the view shows it only when there are no types.
  const emptyLab = bodyText("retrieve_none", { textAlign: "center" });
  const allBtn = primaryButton("retrieve_all");
  const root = page(
    image("daily_json.retrieve_banner_png"),
    emptyLab,
    listWithHowTo(typeList, "retrieve"),
    footer(allBtn),
  );
  return { root, parts: { typeList, emptyLab, allBtn } };
});
