/*
 * Gives a married player a share of the attributes that the partner's children yield, and reports
 * the child power of both to the couple info. The partner may be a player or a resident, and
 * attrsOfChildren hides that difference from the rest. Nothing is stored here: the values are
 * worked out anew when asked, so the listeners have to announce each change that can move
 * somebody's share.
 */
import { systemGrew } from "@sandbox/server/advance/shared/CardAccount";
import { gainOf } from "@sandbox/server/advance/shared/cardGain";
import { refreshPower, withoutZeros } from "@sandbox/server/core/player/power";
import { defineServerFeature, type Player, when } from "@sandbox/server/runtime";
import { powerOf, starAttrs, systemAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { childSystem } from "@/child/model/childSystems";
import { ChildPush, ChildType } from "@/child/model/protocol";
import { partnerShare } from "@/child/model/rules";
import type { AttributeTemplate } from "@/core/attributes/AttributeTemplate";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { coupleOf, marriageChanged, partnerOf, playersOf } from "../couple/couples";
import { tellCouple } from "../couple/info";
import { residentGrew } from "../couple/residentGrowth";
import { isResident, type Person } from "../social/people/people";
import { childrenOfPerson } from "./childrenOfPerson";
import { childrenOf, familyOf } from "./family";

/** What somebody's children give. */
function attrsOfChildren(person: Person): AttributeTemplate {
  if (!isResident(person)) {
    const account = childrenOf(person);
    return sumAttrs(systemAttrs(account, (child) => [gainOf(account, child)]));
  }
  // A resident's children come as plain entries, not as a card account, so their attributes are
  // read straight from the card rows.
  const children = Object.values(childrenOfPerson(person));
  return sumAttrs(
    children.map(({ s, g }) => {
      const card = rowOf(ChildType.Child, s);
      return card && starAttrs(card, g);
    }),
  );
}

function partnersAttrs(player: Player): AttributeTemplate {
  const partner = partnerOf(player);
  // Without a partner the result is an empty sum, so callers need no check for a marriage.
  return partner ? attrsOfChildren(partner) : sumAttrs([]);
}

const sendShare = (player: Player): void =>
  player.push(ChildPush.partner, { attrs: withoutZeros(partnersAttrs(player)) });

function shareChanged(player: Player): void {
  player.beforeCommit(sendShare);
  refreshPower(player);
}

/** Married people share some of what their children give. It ends with the marriage; the children stay. */
export default defineServerFeature({
  attributes(player) {
    const share = partnerShare(partnersAttrs(player));
    return [{ ...share, attrcap: powerOf(share) }];
  },
  coupleInfo(player) {
    const own = powerOf(attrsOfChildren(player));
    // The second figure adds the partner's full child power, not the reduced share. With 300 of
    // one's own and 200 of the partner's, cicap is 300 and ciccap is 500.
    return { ci: familyOf(player).atWork(), cicap: own, ciccap: own + powerOf(partnersAttrs(player)) };
  },
  onLogin: sendShare,
  listeners: [
    when(marriageChanged, shareChanged),
    when(residentGrew, (player) => {
      shareChanged(player);
      tellCouple(player);
    }),
    when(systemGrew, (player, system) => {
      if (system !== childSystem) return;
      const couple = coupleOf(player);
      const told = couple ? playersOf(player.world, couple) : [];
      // The grown children feed the partner's share, not their owner's, so the owner is skipped.
      // An unmarried player gives an empty list.
      for (const each of told) if (each !== player) shareChanged(each);
      tellCouple(player);
    }),
  ],
});
