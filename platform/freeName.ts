/** Appends a number if the name is taken: "photo.jpg", "photo (1).jpg". */
export function findFreeName(name: string, isTaken: (name: string) => boolean): string {
  const [, begin = "", extension = ""] = /^(.+?)(\.\w+)?$/.exec(name) ?? [];
  let free = name;
  for (let count = 1; isTaken(free); count++) free = `${begin} (${count})${extension}`;
  return free;
}
