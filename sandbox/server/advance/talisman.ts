import { defineServerFeature } from "@sandbox/server/runtime";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { cardSystemFeature } from "./shared/cardSystemFeature";

export default defineServerFeature(cardSystemFeature(talismanSystem));
