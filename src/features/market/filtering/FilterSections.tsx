/*
 * Lays out the filter form for its segment: jobs get their own sections, products and services
 * share the goods sections, and the place closes both. The controls keep no values of their own.
 * They read from `form` and write back to it, mostly by spreading what `form.choice` or
 * `form.field` returns for a parameter's name.
 */
import { COUNTRIES } from '@/core/catalog/vehicleCatalog';
import { useTexts } from '@/i18n/i18n';
import { TextField } from '@/kit';
import { countryLabel } from '../labels';
import { useJobFilterOptions } from '../queries';
import { subdivisionsFromRegions } from '../taxonomy/lookups';
import { useRegions } from '../taxonomy/queries';
import { GoodsSections } from './GoodsSections';
import { AnySelect, labelled, OptionSection, Section } from './pieces';
import type { FilterForm } from './useFilterForm';

/**
 * Each name serves twice, as the key of the job options and as the form's parameter, so the two
 * must stay spelled alike. `as const` keeps the names literal, which the typed lookups need.
 */
const JOB_CHOICES = [
  ['driver_type', 'market.filters.driverType'],
  ['employment_type', 'market.filters.employmentType'],
  ['home_time', 'market.filters.homeTime'],
] as const;

/** The controls of the form's segment, and the place last. */
export function FilterSections({ form }: { form: FilterForm }) {
  const { t } = useTexts();
  const isJobs = form.shape.segment === 'jobs';
  const country = form.choice('country');
  // Until a country is chosen its value is empty, and the states listed are those of the US.
  const subdivisions = subdivisionsFromRegions(useRegions(), country.value || 'US');
  // `onChange` stands after the spread of `country` and so replaces the form's plain one. Another
  // country clears the state in the same change, since a state belongs to its country. A press on
  // the current country is ignored, or it would clear the state for nothing. The city is left out
  // for jobs.
  return (
    <>
      {isJobs ? <JobSections form={form} /> : <GoodsSections form={form} />}
      <OptionSection
        title={t('market.filters.sectionLocation')}
        options={labelled(COUNTRIES, countryLabel, t)}
        {...country}
        onChange={(chosen) => chosen !== country.value && form.change({ country: chosen, state: '' })}
        isLast
      >
        <AnySelect
          label={t('market.filters.state')}
          searchable
          options={subdivisions.map(({ code, name }) => ({ value: code, label: name }))}
          {...form.choice('state')}
        />
        {!isJobs && (
          <TextField
            label={t('market.filters.city')}
            placeholder={t('market.filters.cityPlaceholder')}
            autoCapitalize="words"
            {...form.field('city')}
          />
        )}
      </OptionSection>
    </>
  );
}

/**
 * Three lists of options come from the loaded job options. Experience is typed instead, so it
 * alone can show an error here.
 */
function JobSections({ form }: { form: FilterForm }) {
  const { t } = useTexts();
  const options = useJobFilterOptions();
  return (
    <>
      {JOB_CHOICES.map(([name, title]) => (
        <OptionSection key={name} title={t(title)} options={options[name]} {...form.choice(name)} />
      ))}
      <Section title={t('market.filters.experience')}>
        <TextField
          accessibilityLabel={t('market.filters.experience')}
          placeholder={t('market.filters.experienceHint')}
          keyboardType="number-pad"
          error={form.errorOf('experience')}
          {...form.field('experience')}
        />
      </Section>
    </>
  );
}
