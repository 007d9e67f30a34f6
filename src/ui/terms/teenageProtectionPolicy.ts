/*
 * Holds the youth protection policy as plain data: titled sections in reading order, with the
 * company and its contacts filled in from the configuration. The texts are put together once, when
 * the module loads.
 */
import { OPERATING_COMPANY, YOUTH_CONTACT, YOUTH_OFFICER } from '@/core/config/company';
import { withParticle } from '@/core/values/withParticle';
import type { TermsDocument } from './document';

/**
 * The ids must stay unique, as they serve as list keys. The Korean topic marker depends on how the
 * word before it ends, 은 after a consonant and 는 after a vowel, so the company's name goes through
 * withParticle, while 회사 can have a fixed 는. Line breaks inside the backticks are part of the
 * text: indenting the contact lines would put those spaces on the screen.
 */
export const teenageProtectionPolicy: TermsDocument = {
  title: '청소년 보호 정책',
  contents: [
    {
      id: 1,
      title: `${OPERATING_COMPANY.name} '퀼로라' 앱 청소년 보호 정책`,
      contents: `${withParticle(OPERATING_COMPANY.name, '은/는')} 청소년이 해로운 정보로부터 보호받고 건강하게 자랄 수 있도록, 정보통신망 이용촉진 및 정보보호 등에 관한 법률과 청소년 보호법에 따라 청소년 보호 정책을 시행합니다.`,
    },
    {
      id: 2,
      title: '1. 청소년 보호를 위한 목표 및 기본 원칙',
      contents: `회사는 청소년이 안심하고 이용할 수 있는 서비스를 만들기 위해 해로운 정보를 미리 막고, 발견하면 바로 조치합니다.`,
    },
    {
      id: 3,
      title: '2. 청소년 보호 장치',
      contents: `회사는 이벤트를 공개하기 전에 심사하고, 청소년에게 해로운 상품이나 내용을 담은 이벤트를 승인하지 않습니다. 회원은 원하지 않는 상대를 차단할 수 있습니다.`,
    },
    {
      id: 4,
      title: '3. 유해정보로 인한 피해상담 및 고충처리',
      contents: `회사는 해로운 정보로 생긴 피해를 상담하고 처리하는 담당자를 두고 있습니다. 피해를 입었거나 해로운 정보를 발견하면 아래 담당자에게 알려 주세요.`,
    },
    {
      id: 5,
      title: '4. 유해정보에 대한 청소년 접근제한 및 관리조치',
      contents: `회사는 청소년에게 해로운 정보를 발견하면 공개를 멈추고, 그런 정보를 되풀이해서 올리는 회원의 이용을 제한합니다.`,
    },
    {
      id: 6,
      title: '5. 유해정보로부터 청소년을 보호하기 위한 교육',
      contents: `회사는 서비스를 운영하는 직원에게 청소년 보호 법령, 해로운 정보를 가려내는 기준과 발견했을 때의 처리 방법을 정기적으로 교육합니다.`,
    },
    {
      id: 7,
      title: '6. 전체 이용자들의 인식제고를 통한 청소년 보호',
      contents: `회사는 공지와 안내를 통해 모든 회원이 청소년 보호에 관심을 갖고 해로운 정보를 함께 막도록 노력합니다.`,
    },
    {
      id: 8,
      title: '7. 청소년 보호 책임자 및 담당자의 지정',
      contents: `회사는 청소년을 해로운 정보로부터 보호하기 위해 아래와 같이 책임자와 담당자를 지정하고 있습니다.`,
    },
    {
      id: 9,
      title: '청소년 보호 책임자',
      contents: `이름: ${YOUTH_OFFICER.name}
직위: ${YOUTH_OFFICER.position}
전화: ${YOUTH_OFFICER.phone} (유료)
FAX: ${YOUTH_OFFICER.fax} (유료)
e-mail: 문의하기`,
    },
    {
      id: 10,
      title: '청소년 보호 담당자',
      contents: `이름: ${YOUTH_CONTACT.name}
전화: ${YOUTH_CONTACT.phone} (유료)
FAX: ${YOUTH_CONTACT.fax} (유료)
e-mail: 문의하기`,
    },
  ],
};
