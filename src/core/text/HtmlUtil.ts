import { parseMarkup, type TextRun } from "@/engine/text/markup";

/** The game's colour and link markup for labels. Put what players wrote through `escapeMarkup` first. */
export const HtmlUtil = {
  getHtmlFlow: (markup = ""): TextRun[] => parseMarkup(markup),

  html2flow(label: { richText: string }, markup = ""): void {
    label.richText = markup;
  },
};
