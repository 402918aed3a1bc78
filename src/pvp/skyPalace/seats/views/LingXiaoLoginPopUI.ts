import { Language } from "@/core/text/Language";
import { PopUI } from "@/core/ui/views/PopUI";
import { column, escapeMarkup, type PartsOf, skin } from "@/engine";
import type { PersonCard } from "@/social/people/PersonCard";
import { headView } from "@/widgets/names/BaseHeadView";
import { bodyText, goldPanel, spacing, title } from "@/widgets/theme";

const loginSkin = skin("LingXiaoLoginPopUI", () => {
  const head = headView({ size: 84, alignSelf: "center" });
  const titleTxt = title({ textAlign: "center" });
  const descTxt = bodyText({ textAlign: "center" });
  return {
    root: goldPanel(
      { width: 420, horizontalCenter: 0, verticalCenter: -150, padding: spacing.lg, align: "stretch" },
      titleTxt,
      column({ align: "center" }, head),
      descTxt,
    ),
    parts: { head, titleTxt, descTxt },
  };
});

/** Tells that the holder of a seat has come. */
export class LingXiaoLoginPopUI extends PopUI<PartsOf<typeof loginSkin>> {
  private arrival: [seat: number, holder: PersonCard] | undefined;

  constructor() {
    super("LingXiaoLoginPopUI", loginSkin);
  }

  override preData(seat: number, holder: PersonCard): void {
    this.arrival = [seat, holder];
  }

  protected override initData(): void {
    if (!this.arrival) return;
    const [seat, holder] = this.arrival;
    const { head, titleTxt, descTxt } = this.parts;
    const title = Language.getString(`yc_27_${seat}`);
    head.player = holder;
    titleTxt.text = title;
    descTxt.richText = Language.getString("yc_25", escapeMarkup(holder.name), title);
  }
}
