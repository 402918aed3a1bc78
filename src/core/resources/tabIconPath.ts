import { type IconKey, iconPath } from "./iconPath";

/** Makes the URL builder of the icons of tabs, each of which has a dull twin for while another tab is selected. */
export function tabIconPath<Key extends IconKey>(folder: string) {
  const path = iconPath<[key: Key, state?: "off"]>(folder);
  return (key: Key, selected = true): string => path(key, selected ? undefined : "off");
}
