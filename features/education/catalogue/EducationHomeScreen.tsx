/*
 * Builds the education start page from two queries, the courses and the status of the AI tutor.
 * The courses are split by the user's tradition and joined again into one list with a heading
 * between the groups. The tutor's status merely decides whether its card appears, so a failure
 * there doesn't hide the courses.
 */
import { GodModeStatusBanner } from "core/godMode/GodModeStatusBanner";
import { useTranslation } from "core/language/useTranslation";
import { useUser } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useOptionTitle } from "features/account";
import GraduationCap from "lucide-react-native/icons/graduation-cap";
import { useCourses, useTutorStatus } from "../educationQueries";
import { CourseCard } from "./CourseCard";
import { CourseSkeletons } from "./CourseSkeletons";
import { groupCourses } from "./groupCourses";
import { Hero } from "./Hero";
import { TutorCard } from "./TutorCard";

/** All courses, starting with those of the user's tradition. */
export default function EducationHomeScreen() {
  const { t } = useTranslation();
  const { user } = useUser();
  const titleOf = useOptionTitle();
  const courses = useCourses();
  const tutor = useTutorStatus();
  // While nothing is loaded, both groups are empty, and the list falls back to its loading, failed
  // or empty view.
  const { recommended, others } = groupCourses(courses.data ?? [], user?.madh);
  const title = t("education.recommended");
  // The heading names the tradition if the user has one, and is the plain title otherwise.
  const ownTitle = user?.madh ? `${title} (${titleOf(user.madh)})` : title;
  // Replaces the list's own `refetch`, so that refreshing also updates the tutor card. With two
  // recommended courses and three others the list has six items, the third being the "others"
  // marker. Without recommended ones there is no marker, and the header itself says "all courses".
  const refresh = () => Promise.all([courses.refetch(), tutor.refetch()]);
  return (
    <Screen title={t("education.title")}>
      <PagedList
        query={{ ...courses, refetch: refresh }}
        // One flat list, because both groups can be long.
        items={recommended.length > 0 ? [...recommended, "others" as const, ...others] : others}
        keyOf={(item) => (item === "others" ? item : item.ID)}
        renderItem={(item) =>
          item === "others" ? (
            <Text kind="heading">{t("education.allCourses")}</Text>
          ) : (
            <CourseCard course={item} />
          )
        }
        gap={14}
        header={
          <>
            <GodModeStatusBanner />
            <Hero />
            {tutor.isSuccess && tutor.data.enabled ? <TutorCard /> : null}
            <Text kind="heading">{recommended.length > 0 ? ownTitle : t("education.allCourses")}</Text>
          </>
        }
        loading={<CourseSkeletons />}
        failedText={t("education.coursesError")}
        empty={
          <Empty icon={GraduationCap} title={t("education.noCourses")}>
            <Button kind="secondary" title={t("education.refreshList")} onPress={() => void refresh()} />
          </Empty>
        }
      />
    </Screen>
  );
}
