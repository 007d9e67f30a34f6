/** Stand-ins until the operator names its own people, numbers and addresses: nobody answers here. */
export const privacyOfficer = { name: '홍길동', email: 'privacy@quillora.example' };

export const advertisingContact = { email: 'ads@quillora.example' };

export const youthProtectionOfficer = {
  name: '홍길동',
  position: '서비스 운영 책임자',
  phone: '02-000-0000',
  fax: '02-000-0001',
};

export const youthProtectionContact = { name: '홍길동', phone: '02-000-0000', fax: '02-000-0001' };
