// Phones tell each view its size as they lay it out.
export {};
