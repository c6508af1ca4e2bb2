export const CONSULTATIONS_QUERY_KEYS = { upcoming: ["upcomingConsultations"] }
