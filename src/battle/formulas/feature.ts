import { defineFeature } from "@/core/features/defineFeature";
import { RandomMsgProxy } from "./RandomMsgProxy";

export default defineFeature({ proxies: [RandomMsgProxy] });
