import { FRIEND_DUEL_SCENE } from "@/social/duels/protocol";
import { defineContent } from "../../build/defineContent";
import { duelMap } from "../../pvp/maps";
import { mapContent } from "../../world/maps/mapContent";

const DUEL_MAP = 31_736;

export default defineContent(mapContent(duelMap(DUEL_MAP, FRIEND_DUEL_SCENE, "知交切磋台")), {
  staticData: { MIRROR_MAP_ID: DUEL_MAP },
  texts: {
    friend_duel: "切磋",
    friend38_1: "{}与好友{}切磋，技高一筹！",
    friend38_2: "{}与好友{}切磋，惜败一招！",
  },
});
