import { defineServerFeature, type Player } from "@sandbox/server/runtime";
import { StaticData } from "@/core/config/StaticData";
import { type LoginPlace, RankPush } from "@/social/ranks/protocol";
import type { RankType } from "@/social/ranks/RankType";
import type { Contestant } from "./RankBoard";
import { boardOf, standingsOf } from "./standings";

const LEADERS = 3;

function loginPlace({ score, entry }: Contestant, place: number, type: RankType): LoginPlace {
  const { uid, name = "", sex = 0, hfrm = 0, head, svip = 0, familyn } = entry();
  return {
    u: uid,
    n: name,
    s: score,
    r: place,
    x: sex,
    f: hfrm,
    h: head,
    v: svip,
    fn: familyn,
    type,
  };
}

/** The leaders who greet a player after login. */
export default defineServerFeature({
  onLogin(player: Player) {
    const config = StaticData.RANKPOP_CONFIG;
    const leaders = (config?.list ?? []).flatMap((key) => {
      const type = config?.[Number(key)]?.rankType;
      if (!type) return [];
      const best = standingsOf(player.world, boardOf(player.world, type)).slice(0, LEADERS);
      return [[key, best.map((contestant, index) => loginPlace(contestant, index + 1, type))]];
    });
    player.push(RankPush.login, Object.fromEntries(leaders));
  },
});
