import { captureFromCamera, pickDocument, pickDocuments, pickFromLibrary, scanDocument } from './pick';

const operations = { pickFromLibrary, captureFromCamera, scanDocument, pickDocument, pickDocuments };

/** The ways in which every screen with photos or files gets them. */
export const useDocumentUpload = () => operations;
