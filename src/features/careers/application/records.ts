import type { ChoiceOption } from '@/kit';
import type { SchemaField, Values } from './form/schema';

export type DossierOptions = {
  license_classes: string[];
  /** The display name of each kind of experience. */
  experience: Record<string, string>;
  states: Record<string, string>;
};

export type DossierCompleteness = { percent: number; sections: Record<string, boolean> };

/** The driver's employment application, filled once for every carrier. Of the SSN it holds `ssn_last4` only. */
export type Dossier = { data: Values; options: DossierOptions; completeness: DossierCompleteness };

/** With the `state` "review", the carrier is looking at what was sent. */
export type OnboardingStep = { key: string; label: string; note?: string | null; done: boolean; state?: string };

export type CarrierStep = { key: string; label: string; done: boolean };

export type OnboardingSection = {
  key: string;
  title: string;
  fields: SchemaField[];
  /** The rows of a section that repeats stand under its own key. */
  values: Values | null;
  repeat?: { min: number; max: number } | null;
};

/** With `types`, it belongs only to documents of those types. */
export type OnboardingUploadField = { key: string; label: string; required: boolean; types?: string[] | null };

export type OnboardingUpload = {
  /** "sides" for a card with a front and a back; anything else has pages. */
  mode: string;
  types?: string[];
  dates?: OnboardingUploadField[];
  texts?: OnboardingUploadField[];
};

export type OnboardingApplication = {
  status: string;
  applying_as: string | null;
  applying_as_options?: Record<string, string>;
  employment_type_options?: Record<string, string>;
};

export type CarrierOnboarding = {
  ulid: string;
  company: string | null;
  applicant_label: string;
  completed: boolean;
  done: number;
  total: number;
  steps: OnboardingStep[];
  sections: OnboardingSection[];
  /** By the key of their step. */
  uploads: Record<string, OnboardingUpload>;
  awaiting_signature: boolean;
  carrier_steps: CarrierStep[];
  application?: OnboardingApplication | null;
};

export type ApplicationBody = { applying_as: string; employment_type: string; certify: boolean };

export type JoinPreview = {
  company: { name: string; address?: string | null; usdot?: string | number | null };
  types: ChoiceOption[];
};
