import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { Loading } from "core/ui/states";
import { useEffect, useState } from "react";
import { cachedDay } from "../pathStorage";
import { StatusCard } from "./StatusCard";
import { StepCard } from "./StepCard";

const patience = 1500;

/** In a tunnel the reading can hang for long: meanwhile the last day that this device knows is shown. */
export function LastDay() {
  const [day] = useStoredValue(cachedDay(useUserId() ?? 0));
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLate, patience, true);
    return () => clearTimeout(timer);
  }, []);
  if (!isLate || !day) return <Loading />;
  return (
    <>
      <StatusCard day={{ ...day, isStale: true }} />
      {day.step ? <StepCard step={day.step} /> : null}
    </>
  );
}
