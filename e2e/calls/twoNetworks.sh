#!/bin/sh
# Starts the browser in a network namespace that twoNetworks.ts has created.
exec ip netns exec "$OWN_NETWORK" "$CHROMIUM" "$@"
