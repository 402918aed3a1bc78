/*
 * Answers whether a text has none of the refused words; a missing text passes.
 */
import { defineExtraActions } from "../defineExtraActions";
import { isCleanText } from "../isCleanText";

export default defineExtraActions({ contentCheck: { run: ({ content = "" }) => isCleanText(content) } });
