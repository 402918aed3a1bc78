import { defineFeature } from "../features/defineFeature";
import { RedPointQueueUtil } from "./RedPointQueueUtil";

export default defineFeature({
  // Made now, so that its frame callback does not look like a leak of the first view that uses it.
  start: () => void RedPointQueueUtil.instance,
});
