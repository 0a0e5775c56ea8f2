/**
 * Labels maintenance records in English, from the entry form to the empty list. Odometer readings
 * are in miles, and attachments are presented to the user as invoices.
 */
export const maintenance = {
  'maintenance.add': 'Add record',
  'maintenance.addAttachment': 'Add invoice',
  'maintenance.attachments': 'Invoices',
  'maintenance.cost': 'Cost',
  'maintenance.empty': 'No maintenance records yet.',
  'maintenance.nextDue': 'Next due',
  'maintenance.notes': 'Notes',
  'maintenance.odometer': 'Odometer (mi)',
  'maintenance.performedOn': 'Date',
  'maintenance.save': 'Save record',
  'maintenance.serviceType': 'Service',
  'maintenance.vendor': 'Vendor',
};
