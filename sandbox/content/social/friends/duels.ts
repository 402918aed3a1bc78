/*
 * Builds the map for duels between friends: the shared duel map with a teahouse drawn beside it,
 * and the texts of the outcome.
 */
import { PathConst } from "@/core/resources/PathConst";
import { FRIEND_DUEL_SCENE } from "@/social/duels/protocol";
import { MapEffectType } from "@/world/map/MapData";
import { clayTeapot } from "../../art/keepsakes";
import { picture } from "../../art/picture";
import { ellipse, group } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { hall } from "../../guild/buildingArt";
import { duelMap } from "../../pvp/maps";
import { mapContent } from "../../world/maps/mapContent";

const DUEL_MAP = 31_736;

/** Where friends sit down together afterwards. */
const TEAHOUSE = "teahouse.png";
/**
 * The origin is moved to the ground at the middle, and everything is scaled by 2.2. The shadow
 * thus reaches about 92 of the 100 pixels on either side; a much wider one would be cut off.
 */
const teahouse = picture(200, 180, () =>
  group({ transform: "translate(100 168) scale(2.2)" }, [
    ellipse(0, 1, 42, 5, { fill: "#1c3a4466" }),
    hall(2, 40, clayTeapot)("jade"),
  ]),
);

/**
 * `data` is taken out so that elmeff can be set inside it, replacing one already there.
 */
const { data, ...terrace } = duelMap(DUEL_MAP, FRIEND_DUEL_SCENE, "知交切磋台");
const elmeff = [{ type: MapEffectType.Building, name: TEAHOUSE, x: 230, y: 662 }];

export default defineContent(mapContent({ ...terrace, data: { ...data, elmeff } }), {
  files: { [PathConst.PATH_BUILD + TEAHOUSE]: teahouse },
  staticData: { MIRROR_MAP_ID: DUEL_MAP },
  texts: {
    friend_duel: "切磋",
    friend38_1: "{}与好友{}切磋，技高一筹！",
    friend38_2: "{}与好友{}切磋，惜败一招！",
  },
});
