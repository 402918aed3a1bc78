/** Green for whoever is online. */
export const lampOf = ({ ol }: { ol: number }): string => `battleteam_json.bt_${ol ? "green" : "black"}_png`;
