/*
 * Lays out the home screen as one scrolling column of sections. A single call of the home hook
 * supplies the figures, the recent quotations, the online flag and the callback for opening
 * something. The sections get these as props, and all but the counters share that one callback, so
 * a change in how things open is made in the hook and not here.
 */
import { ScrollView } from 'react-native';
import { BrandHeader } from '@/components/home/brand-header';
import { BusinessTools } from '@/components/home/business-tools';
import { Counters } from '@/components/home/counters';
import { GuideBar } from '@/components/home/guide-bar';
import { NewQuotationCard } from '@/components/home/new-quotation-card';
import { RecentActivity } from '@/components/home/recent-activity';
import { FabricationSection, OperationSection, QuickActions } from '@/components/home/shortcuts';
import { useHome } from '@/components/home/use-home';
import { ScreenContainer } from '@/components/ui/screen-container';

export default function HomeScreen() {
  // Called once and handed down, so the counters and the recent activity draw on one result and
  // format with the same regional settings.
  const home = useHome();
  return (
    <ScreenContainer>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerClassName="gap-5 px-4 pb-10 pt-3">
        <BrandHeader online={home.online} onOpen={home.open} />
        <NewQuotationCard onOpen={home.open} />
        <QuickActions onOpen={home.open} />
        <Counters
          quotations={home.quotations}
          projects={home.projects}
          quotedValue={home.quotedValue}
          regionalConfig={home.regionalConfig}
        />
        <OperationSection onOpen={home.open} />
        <FabricationSection onOpen={home.open} />
        <RecentActivity quotations={home.recent} regionalConfig={home.regionalConfig} onOpen={home.open} />
        <BusinessTools onOpen={home.open} />
        <GuideBar onOpen={home.open} />
      </ScrollView>
    </ScreenContainer>
  );
}
