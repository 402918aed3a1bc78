import { FileConst, PATH } from "./PATH";

export type IconKey = string | number;

/**
 * Makes the URL builder of one kind of picture. Several keys are joined by "_":
 * `iconPath("name/ride")(7, 2)` is "icons/name/ride/7_2.png" under the resource root.
 */
export function iconPath<Keys extends (IconKey | undefined)[] = [key: IconKey]>(folder: string) {
  return (...keys: Keys): string => {
    const name = keys.filter((key) => key !== undefined).join("_");
    return `${PATH.icon}${folder}/${name}${FileConst.png}`;
  };
}
