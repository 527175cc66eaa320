// Replaces modules that can't be resolved, and throws once loaded.
throw new Error("This screen needs a file that doesn't exist yet. Run npm run check for details.");
