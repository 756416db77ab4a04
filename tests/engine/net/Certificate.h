/*
 * Makes a new P-256 key and a certificate for it, signed with that same key and valid for one
 * hour, for servers in tests.
 */
#pragma once

#include <memory>
#include <openssl/evp.h>
#include <openssl/x509.h>

/// One that nobody has signed but itself.
class Certificate {
public:
    Certificate() {
        X509_gmtime_adj(X509_getm_notBefore(get()), 0);
        X509_gmtime_adj(X509_getm_notAfter(get()), 3600);
        X509_set_pubkey(get(), key());
        // Signing comes last, as it covers the dates and the key.
        X509_sign(get(), key(), EVP_sha256());
    }
    X509* get() const { return certificate_.get(); }
    EVP_PKEY* key() const { return key_.get(); }

private:
    std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> key_{EVP_EC_gen("P-256"), EVP_PKEY_free};
    std::unique_ptr<X509, decltype(&X509_free)> certificate_{X509_new(), X509_free};
};
