import { serverEvent } from "@sandbox/server/runtime";

/** The player's role was created through a link that another player had shared. */
export const roleInvited = serverEvent<[sharerUid: number]>();
