/*
 * Lets residents run guilds of their own, so that a world has them before any player founds one.
 * The first login founds a fixed set and starts a timer that sets itself again each time it fires.
 * On each turn the residents who are online do their deeds, free places are filled, and a few of
 * them donate. Applications and free places are passed on to the shared rules for societies, which
 * get their view of guilds from here.
 */
import { defineServerFeature, HOUR, Order, type World, when, worldRecord, worldTimer } from "@sandbox/server/runtime";
import { GuildNews } from "@/guild/model/GuildNews";
import { Position } from "@/guild/model/positions";
import { builtFor } from "@/guild/model/rules";
import { isResident } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import { foundByResidents, residentSocieties } from "../social/people/residentSocieties";
import { adorn } from "./badge";
import { feed } from "./beasts";
import { contribute } from "./building";
import {
  allGuilds,
  appliedTo,
  createGuild,
  enrol,
  findGuild,
  type Guild,
  guildOf,
  isOfficer,
  leaderOf,
  membersOf,
  roomMade,
} from "./guilds";
import { admit, apply, isFull } from "./membership";
import { tellNews } from "./news";

/**
 * Adds a hook to the features of the server, so that others can take part in the timer's turn
 * without being imported here.
 */
declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** What the residents who are there do for their guild, every few hours. */
    guildDeeds?(world: World, guild: Guild, present: readonly Resident[]): void;
  }
}

/** The guilds that residents have founded, with the level reached by then. */
const FOUNDED = [
  { name: "青云阁", notice: "晨钟暮鼓，共参大道。每日莫忘捐献。", size: 17, level: 4 },
  { name: "听雨楼", notice: "小楼一夜听春雨，来者皆是客。", size: 14, level: 4 },
  { name: "万剑宗", notice: "剑在人在。新人先报到，再领剑。", size: 13, level: 3 },
  { name: "逍遥谷", notice: "不争不抢，随缘修行。", size: 11, level: 3 },
  { name: "碧海潮生", notice: "潮起潮落，总有道友相伴。", size: 10, level: 2 },
  { name: "星河渡", notice: "夜里人多，欢迎夜猫子。", size: 8, level: 2 },
  { name: "桃花坞", notice: "种桃、酿酒、偶尔修仙。", size: 7, level: 1 },
  { name: "闲云居", notice: "", size: 5, level: 1 },
];

/** The ranks below the leader, as far as there are members. */
const OFFICERS = [Position.Deputy, Position.Deputy, Position.Elder, Position.Elder, Position.Elder];

const DONATION_PAUSE = 4 * HOUR;
const DONORS = 3;
/**
 * Ten stands twice to make small gifts more common: drawn evenly, it comes up half of the time,
 * with 27.5 as the average.
 */
const DONATIONS = [10, 10, 30, 60];

const history = worldRecord("residentGuilds", () => ({ areFounded: false }));

/** A lone player finds guilds that have been there for a while. */
function foundGuilds(world: World): void {
  // The record outlasts the login, so only the first one founds guilds.
  const record = history.of(world);
  if (record.areFounded) return;
  record.areFounded = true;
  // The others take the offices in order: the first two become deputies, the next three elders.
  // From the sixth on there is no office for the index, and none is passed.
  foundByResidents(world, "guild", FOUNDED, ({ name, notice, level }, leader, others) => {
    const guild = createGuild(world, name, leader);
    Object.assign(guild, { notice, built: builtFor(level) ?? 0 });
    adorn(world, guild);
    for (const [index, person] of others.entries()) enrol(guild, person, OFFICERS[index]);
  });
  // The first turn has to be set here. Later ones are set at the end of the timer itself.
  donationTime.set(world, world.now + DONATION_PAUSE);
}

const joining = residentSocieties<Guild>({
  timers: { answer: "guildAnswer", application: "residentApplies" },
  all: allGuilds,
  find: findGuild,
  of: guildOf,
  leader: leaderOf,
  // As soon as one player is an officer, the guild's applicants are for players to decide.
  isPlayersChoice: (world, guild) =>
    membersOf(world, guild).some((person) => !isResident(person) && isOfficer(guild, person)),
  isFull,
  apply,
  admit,
  pause: { least: 3, spread: 12 },
});

const donationTime = worldTimer("residentsDonate", (world) => {
  for (const guild of allGuilds(world)) {
    const present = membersOf(world, guild)
      .filter(isResident)
      .filter(({ online }) => online);
    // Runs before the donors are drawn, because drawing takes them out of this list.
    for (const feature of world.features.having("guildDeeds")) feature.guildDeeds(world, guild, present);
    // A player may have become an officer by them.
    joining.fillRoom(world, guild);
    for (let count = 0; count < DONORS && present.length > 0; count++) {
      // Taking the donor out keeps anyone from giving twice. The list is a filtered copy, so the
      // guild loses nobody, and with two present the loop ends after two.
      const [donor] = present.splice(world.randomBelow(present.length), 1);
      const amount = world.pick(DONATIONS) ?? 0;
      if (!donor) continue;
      // The same amount counts for the building and for the beasts.
      contribute(guild, donor, amount);
      feed(guild, donor, amount);
      tellNews(world, guild, GuildNews.Donated, donor.name, amount);
    }
  }
  donationTime.set(world, world.now + DONATION_PAUSE);
});

export default defineServerFeature({
  order: Order.First,
  timers: [...joining.timers, donationTime],
  onLogin: ({ world }) => foundGuilds(world),
  listeners: [
    when(appliedTo, joining.awaitAnswer),
    when(roomMade, ({ world }, guild) => joining.fillRoom(world, guild)),
  ],
});
