/*
 * Copies the given text to the clipboard; a refused write rejects, which counts as a failure.
 */
import { defineExtraActions } from "../defineExtraActions";

export default defineExtraActions({
  setClipboardData: {
    async run({ data = "" }) {
      await navigator.clipboard.writeText(data);
      return true;
    },
  },
});
