import { type Player, type World, worldCollection } from "@sandbox/server/runtime";
import { type Letter, sendMail } from "./mail/mail";
import { isResident, type Person } from "./people/people";

/**
 * The letters with what a member has earned in his group and not claimed. To ask is to claim: it must count as claimed
 * from then on, as a player's claims go with him into the next group.
 */
export type Owed = (player: Player) => readonly Letter[];

/** For whatever earns its members nothing, or pays them at once. */
export const nothing: Owed = () => [];

/** Sends the letters that hold anything. */
export function mailOwed(player: Player, letters: readonly Letter[]): void {
  for (const letter of letters) if (letter.goods?.length) sendMail(player, letter);
}

/** What belongs to groups of a kind, such as guilds, and ends with the group or the membership. */
export function groupRecords<G extends { id: number }>() {
  const endings: ((world: World, id: number) => void)[] = [];
  const debts: Owed[] = [];
  return {
    record<T extends object>(name: string, owed: Owed, initial: (group: G) => T) {
      const records = worldCollection<T>(name);
      endings.push(records.delete);
      debts.push(owed);
      return {
        of(world: World, group: G): T {
          const held = records.get(world, group.id);
          const record = held ? Object.assign(held, { ...initial(group), ...held }) : initial(group);
          records.set(world, group.id, record);
          return record;
        },
      };
    },
    owes: (owed: Owed): void => void debts.push(owed),
    /** Call it while the person still is a member. */
    payLeaver(person: Person): void {
      if (isResident(person)) return;
      for (const owed of debts) mailOwed(person, owed(person));
    },
    end(world: World, { id }: G): void {
      for (const forget of endings) forget(world, id);
    },
  };
}
