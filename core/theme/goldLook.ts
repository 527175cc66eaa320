/** Gold on black, for everything in the icon style "selvara". */
export const goldLook = { ground: "#121212", rim: "#D4AF37", ink: "#FFDF00" };
