import { Language } from "@/core/text/Language";

const MARKUP = /<[^>]*>/g;

/** Rich text in grey while what it tells of does not work yet. */
export const dimmedUnless = (works: boolean, text: string): string =>
  works ? text : Language.getString("advance_dimmed", text.replace(MARKUP, ""));
