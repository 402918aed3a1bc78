import {
  defineServerFeature,
  HOUR,
  MINUTE,
  Order,
  type Player,
  playerTimer,
  SECOND,
  type World,
  when,
  worldRecord,
  worldTimer,
} from "@sandbox/server/runtime";
import { Position } from "@/guild/model/positions";
import { builtFor } from "@/guild/model/rules";
import { isResident, residents } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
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
  leaderOf,
  membersOf,
  roomMade,
} from "./guilds";
import { admit, apply, isFull } from "./membership";
import { GuildNews, tellNews } from "./news";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** What the residents who are there do for their guild, every few hours. */
    guildDeeds?(world: World, guild: Guild, present: readonly Resident[]): void;
  }
}

/** The guilds that residents have founded: the name, the notice, the members and the level reached by then. */
const FOUNDED = [
  ["青云阁", "晨钟暮鼓，共参大道。每日莫忘捐献。", 17, 4],
  ["听雨楼", "小楼一夜听春雨，来者皆是客。", 14, 4],
  ["万剑宗", "剑在人在。新人先报到，再领剑。", 13, 3],
  ["逍遥谷", "不争不抢，随缘修行。", 11, 3],
  ["碧海潮生", "潮起潮落，总有道友相伴。", 10, 2],
  ["星河渡", "夜里人多，欢迎夜猫子。", 8, 2],
  ["桃花坞", "种桃、酿酒、偶尔修仙。", 7, 1],
  ["闲云居", "", 5, 1],
] as const;

/** The ranks below the leader, as far as there are members. */
const OFFICERS = [Position.Deputy, Position.Deputy, Position.Elder, Position.Elder, Position.Elder];

const ANSWER_TIME = 8 * SECOND;
const MOST_WAITING = 3;
const FIRST_APPLICATION = 20 * SECOND;
const APPLICATION_PAUSE = { least: 3 * MINUTE, spread: 12 * MINUTE };
const DONATION_PAUSE = 4 * HOUR;
const DONORS = 3;
const DONATIONS = [10, 10, 30, 60];

const history = worldRecord("residentGuilds", () => ({ areFounded: false }));

/** A lone player finds guilds that have been there for a while. */
function foundGuilds(world: World): void {
  const record = history.of(world);
  if (record.areFounded) return;
  record.areFounded = true;
  const people = residents(world).sort((a, b) => a.chance("guild").next() - b.chance("guild").next());
  for (const [name, notice, size, level] of FOUNDED) {
    const [leader, ...others] = people.splice(0, size);
    if (!leader) return;
    const guild = createGuild(world, name, leader);
    Object.assign(guild, { notice, built: builtFor(level) ?? 0 });
    for (const [index, person] of others.entries()) enrol(guild, person, OFFICERS[index]);
  }
  donationTime.set(world, world.now + DONATION_PAUSE);
}

const isLedByResident = (world: World, guild: Guild): boolean => isResident(leaderOf(world, guild));

/** A resident takes in everybody for whom there is room. */
const answerTime = playerTimer("guildAnswer", (player, key) => {
  const guild = findGuild(player.world, Number(key));
  if (!guild?.applicants.includes(player.id) || guildOf(player)) return;
  if (isLedByResident(player.world, guild) && !isFull(guild)) admit(guild, player);
});

function awaitAnswer(player: Player, guild: Guild): void {
  if (isLedByResident(player.world, guild)) answerTime.set(player, player.now + ANSWER_TIME, guild.id);
}

/** Residents without a guild apply to those that players lead, a few at a time. */
const applicationTime = worldTimer("residentApplies", (world, key) => {
  const guild = findGuild(world, Number(key));
  if (!guild || isLedByResident(world, guild) || isFull(guild) || guild.applicants.length >= MOST_WAITING) return;
  const hasApplied = ({ id }: Resident) => allGuilds(world).some(({ applicants }) => applicants.includes(id));
  const applicant = world.pick(residents(world).filter((person) => !guildOf(person) && !hasApplied(person)));
  if (!applicant) return;
  apply(guild, applicant);
  awaitApplicant(world, guild, APPLICATION_PAUSE.least + world.randomBelow(APPLICATION_PAUSE.spread));
});

function awaitApplicant(world: World, guild: Guild, wait: number): void {
  if (!isLedByResident(world, guild)) applicationTime.set(world, world.now + wait, guild.id);
}

const donationTime = worldTimer("residentsDonate", (world) => {
  for (const guild of allGuilds(world)) {
    const present = membersOf(world, guild)
      .filter(isResident)
      .filter(({ online }) => online);
    for (const feature of world.features.list) feature.guildDeeds?.(world, guild, present);
    for (let count = 0; count < DONORS && present.length > 0; count++) {
      const [donor] = present.splice(world.randomBelow(present.length), 1);
      const amount = world.pick(DONATIONS) ?? 0;
      if (!donor) continue;
      contribute(guild, donor, amount);
      feed(guild, donor, amount);
      tellNews(world, guild, GuildNews.Donated, donor.name, amount);
    }
  }
  donationTime.set(world, world.now + DONATION_PAUSE);
});

export default defineServerFeature({
  order: Order.First,
  timers: [answerTime, applicationTime, donationTime],
  onLogin: ({ world }) => foundGuilds(world),
  listeners: [
    when(appliedTo, awaitAnswer),
    when(roomMade, ({ world }, guild) => awaitApplicant(world, guild, FIRST_APPLICATION)),
  ],
});
