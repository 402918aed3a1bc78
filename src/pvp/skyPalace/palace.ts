/** The six seats of the sky palace. Each also names its godware, and the power that its contenders compare. */
export const Seat = { Emperor: 1, War: 2, Mine: 3, GuildWar: 4, GuildBoss: 5, Team: 6 } as const;
export type Seat = (typeof Seat)[keyof typeof Seat];

export const SEATS: readonly Seat[] = Object.values(Seat);

/** The switch of a seat's contest; that of the emperor's opens the whole palace. */
export const seatSwitch = (seat: number): number => 395 + seat;

/** Guilds of all servers contest these, as the tabs of their seats say. */
export const isGuildSeat = (seat: number): boolean => seat === Seat.GuildWar || seat === Seat.GuildBoss;

/** The tabs of the palace itself (`UIConst.LINGXIAO_LEAGUE`). */
export const LeagueTab = { Palace: 0, Pyx: 1 } as const;

/** The tabs of the emperor's seat (`UIConst.LINGXIAO`). */
export const HallTab = { Hall: 0, Godware: 1 } as const;

/** The tabs of the war's frame (`UIConst.LINGXIAO_WAR`), which hosts the second seat. */
export const WarTab = { War: 0, Scuffle: 1, Godware: 2, Seat: 3 } as const;

/** The tabs of the team's frame, which hosts the sixth seat. */
export const TeamTab = { Preview: 0, Godware: 2, Seat: 3 } as const;

/** The links to the palace, its shop, its draw and its pyxes. */
export const PALACE_JUMP = 32631;
export const PALACE_SHOP_JUMP = 32632;
export const PALACE_DRAW_JUMP = 32633;
export const PYX_JUMP = 32662;
