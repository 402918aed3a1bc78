import { defineServerFeature } from "@sandbox/server/runtime";
import { COUNTED_QUALITY, PinionCondition } from "@/advance/wings/protocol";
import { wingSystem } from "@/advance/wings/wingSystem";
import { CardAccount } from "./shared/CardAccount";
import { cardSystemFeature } from "./shared/cardSystemFeature";

export default defineServerFeature({
  ...cardSystemFeature(wingSystem),
  conditions: {
    [PinionCondition.Grade]: (player, track) => new CardAccount(player, wingSystem).getGrade(Number(track ?? 0)),
    [PinionCondition.RareCards]: (player) => new CardAccount(player, wingSystem).getActCnt(COUNTED_QUALITY),
  },
});
