import { MOST_NAME_LENGTH } from "./protocol";

/** Letters, ideographs and underscores, as in the name of a player. */
const ALLOWED = /^[\u4e00-\u9fa5\w]+$/;

export const isGoddessName = (name: string): boolean => ALLOWED.test(name) && name.length <= MOST_NAME_LENGTH;
