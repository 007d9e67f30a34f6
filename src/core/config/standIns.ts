/**
 * Who runs the service where no setting has said so: `EXPO_PUBLIC_` and the name here. Nobody answers at any of it, so a
 * build for the service tells what of it is still in there.
 */
export const STAND_INS = {
  COMPANY_ADDRESS: '경기도 성남시 분당구 정자동 (예시)',
  COMPANY_SALES_REGISTRATION: '제0000-성남분당-0000호 (예시)',
  COMPANY_PHONE: '02-000-0000',
  SERVICE_COMPANY: '주식회사 퀼로라',
  SERVICE_COMPANY_HEAD: '홍길동',
  SERVICE_COMPANY_NUMBER: '000-00-00000',
  OPERATING_COMPANY: '주식회사 퀼로라운영',
  OPERATING_COMPANY_HEAD: '김길동',
  OPERATING_COMPANY_NUMBER: '000-00-00001',
  INQUIRY_MAIL: 'help@quillora.example',
  ADVERTISING_MAIL: 'ads@quillora.example',
  PRIVACY_OFFICER: '홍길동',
  PRIVACY_MAIL: 'privacy@quillora.example',
  YOUTH_OFFICER: '홍길동',
  YOUTH_OFFICER_POSITION: '서비스 운영 책임자',
  YOUTH_OFFICER_PHONE: '02-000-0000',
  YOUTH_OFFICER_FAX: '02-000-0001',
  YOUTH_CONTACT: '홍길동',
  YOUTH_CONTACT_PHONE: '02-000-0000',
  YOUTH_CONTACT_FAX: '02-000-0001',
  WEB_DOMAIN: 'quillora.example',
};
