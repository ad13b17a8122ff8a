/** The title, and who gave it. */
export const awards = [
  ['Young Researcher Award', 'Society for Open Science'],
  ['Teacher of the Year', 'City Education Forum'],
  ['First prize, short story competition', 'Longread'],
  ['Best Newcomer', 'Chamber of Commerce'],
  ['Community Medal', 'City Council'],
  ['Silver medal, coastal rowing', 'National Rowing Federation'],
  ['Design of the Year, shortlist', 'Design Forum'],
  ['Volunteer of the Year', 'Open Kitchen'],
  ['Audience Award, short film', 'Three Minutes Festival'],
  ['Best Apprentice', 'Guild of Craftspeople'],
  ['Innovation Prize', 'Institute of Engineers'],
  ['Photograph of the Year', 'The Evening Post'],
] as const;

export const certificates = [
  ['First Aid at Work', 'First Aid Association'],
  ['Project Management, Practitioner', 'Project Institute'],
  ['Spanish, level B2', 'Language Centre'],
  ['French, level C1', 'Language Centre'],
  ['Mountain Leader', 'Mountain Training Association'],
  ['Day Skipper', 'Sailing Association'],
  ['Mental Health First Aid', 'Health Academy'],
  ['Cloud Architecture', 'Institute of Computing'],
  ['Food Safety, level 3', 'Institute of Food Safety'],
  ['Coaching Foundations', 'Coaching Academy'],
  ['Sign Language, level 2', 'Sign Language Council'],
  ['Lifeguard', 'Lifesaving Society'],
] as const;
