import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { AddButton, addButtonSpace } from "core/ui/AddButton";
import { Button } from "core/ui/Button";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { PagedList } from "core/ui/PagedList";
import { Empty } from "core/ui/states";
import LayoutGrid from "lucide-react-native/icons/layout-grid";
import Plus from "lucide-react-native/icons/plus";
import { ServicesScreen } from "../../ServicesScreen";
import { MyServiceCard } from "./MyServiceCard";
import { MyServiceSkeletons } from "./MyServiceSkeletons";
import { myServicesQuery } from "./myServicesQuery";

/** The user's own services. */
export default function MyServicesScreen() {
  const { t } = useTranslation();
  const services = useRead(myServicesQuery(useUserId()));
  const header = (
    <Header
      title={t("portal.myServices.headerTitle")}
      detail={t("portal.myServices.headerSubtitle")}
      actions={<IconButton icon={Plus} label={t("portal.createService.header.createTitle")} onPress={add} />}
    />
  );
  return (
    <ServicesScreen header={header}>
      {services.data?.length ? (
        <AddButton label={t("portal.createService.header.createTitle")} onPress={add} />
      ) : null}
      <PagedList
        query={services}
        items={services.data}
        renderItem={(service) => <MyServiceCard service={service} />}
        loading={<MyServiceSkeletons />}
        empty={<NoServices />}
        gap={16}
        endSpace={addButtonSpace}
      />
    </ServicesScreen>
  );
}

const add = () => open("CreateService");

function NoServices() {
  const { t } = useTranslation();
  return (
    <Empty
      icon={LayoutGrid}
      title={t("portal.myServices.empty.title")}
      body={t("portal.myServices.empty.subtitle")}
    >
      <Button icon={Plus} title={t("portal.myServices.empty.cta")} onPress={add} />
    </Empty>
  );
}
