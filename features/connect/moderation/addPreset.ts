/** Appends a preset sentence to a note on its own line, unless the note already contains it. */
export function addPreset(note: string, preset: string): string {
  const written = note.trim();
  if (!written) return preset;
  return written.includes(preset) ? note : `${written}\n${preset}`;
}
