import { defineServerFeature, MINUTE, type World, when } from "@sandbox/server/runtime";
import { CONTESTED_FIELD, FIELD_COMMENTS } from "@/pve/bossHall/protocol";
import { rewardTier } from "@/pve/bossHall/rules";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { BarragePush } from "@/social/barrage/protocol";
import type { FightEnd } from "../battle/bossRoom/BossMode";
import { bossFightEnded } from "../battle/bossRoom/fight";
import { comment, frameFollowed } from "../social/barrage/barrage";
import { residents } from "../social/people/people";

/** A line about a deed names its kind, by which the client knows what it has brought. */
const Deed = { TookPart: 1, Excelled: 2 } as const;
const GREETING = 8;
/** So far apart are those of the residents whose deeds are told one after the other. */
const STRIDE = 7;

const lineOf = (name: string, deed: number, campId: number): string => [name, deed, campId].join();

/** The best and the owner take a treasure for which there are no words. */
function deedOf(sceneType: number, { won, owns, rank }: FightEnd): number | undefined {
  if (!won) return undefined;
  if (sceneType === CONTESTED_FIELD) return owns ? undefined : Deed.Excelled;
  return [undefined, Deed.Excelled, Deed.TookPart][rewardTier(rank)];
}

/** What residents have won of late, each from a boss that he can reach. */
function residentDeeds(world: World): string[] {
  const people = residents(world);
  const bosses = campsOfType(CampType.FieldBoss);
  const now = Math.floor(world.now / MINUTE);
  return Array.from({ length: GREETING }, (_, index) => (now + index) * STRIDE).flatMap((turn) => {
    const person = people[turn % people.length];
    const able = bosses.filter(({ conval = 0 }) => person && conval <= person.progress.chapter);
    const boss = able[turn % able.length];
    return person && boss ? lineOf(person.name, turn % 2 === 0 ? Deed.TookPart : Deed.Excelled, boss.tid) : [];
  });
}

export default defineServerFeature({
  listeners: [
    when(frameFollowed, (player, frame) => {
      if (frame === FIELD_COMMENTS) player.push(BarragePush.comments, { frame, lines: residentDeeds(player.world) });
    }),
    when(bossFightEnded, (player, sceneType, end) => {
      if (sceneType !== CampType.FieldBoss && sceneType !== CONTESTED_FIELD) return;
      const deed = deedOf(sceneType, end);
      if (deed) comment(player.world, FIELD_COMMENTS, [lineOf(player.name, deed, end.mapId)]);
    }),
  ],
});
