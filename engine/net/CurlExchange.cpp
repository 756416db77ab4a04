#include "engine/net/CurlExchange.h"

#include "engine/fields/Text.h"

#include <zlib.h>

namespace engine {

CurlExchange::CurlExchange(std::shared_ptr<Exchange> exchange)
    : exchange_(std::move(exchange))
    , request_(exchange_->request)
    , response_(exchange_->response)
    , handle_(curl_easy_init()) {
    set(CURLOPT_PRIVATE, this);
    limit();
    fillIn();
    set(CURLOPT_HEADERFUNCTION, takeHeader);
    set(CURLOPT_HEADERDATA, this);
    set(CURLOPT_WRITEFUNCTION, takeBody);
    set(CURLOPT_WRITEDATA, this);
    set(CURLOPT_XFERINFOFUNCTION, takeProgress);
    set(CURLOPT_XFERINFODATA, this);
    set(CURLOPT_NOPROGRESS, 0L);
    if (!request_.saveTo.empty()) {
        unfinished_ = request_.saveTo;
        unfinished_ += ".part";
        file_.open(unfinished_, std::ios::binary);
    }
}

CurlExchange::~CurlExchange() {
    curl_easy_cleanup(handle_);
    curl_slist_free_all(headers_);
    curl_mime_free(parts_);
    std::error_code none;
    if (!unfinished_.empty()) std::filesystem::remove(unfinished_, none);
}

void CurlExchange::limit() {
    set(CURLOPT_NOSIGNAL, 1L);
    set(CURLOPT_QUICK_EXIT, 1L); // or the end would wait for the look-up of a name
    set(CURLOPT_CONNECTTIMEOUT_MS, long(request_.connectSeconds * 1000));
    set(CURLOPT_TIMEOUT_MS, long(request_.seconds * 1000));
    set(CURLOPT_PROTOCOLS_STR, "http,https");
    // Only a GET follows redirects, so that what is sent reaches nobody else; and never out of HTTPS.
    bool secure = lowerCase(request_.address).starts_with("https:");
    set(CURLOPT_REDIR_PROTOCOLS_STR, secure ? "https" : "http,https");
    set(CURLOPT_MAXREDIRS, 5L);
}

static std::string packed(const std::string& text) {
    uLongf size = compressBound(text.size());
    std::string result(size, '\0');
    compress(reinterpret_cast<Bytef*>(result.data()), &size, reinterpret_cast<const Bytef*>(text.data()), text.size());
    result.resize(size);
    return result;
}

void CurlExchange::fillIn() {
    set(CURLOPT_URL, request_.address.c_str());
    set(CURLOPT_ACCEPT_ENCODING, "");
    for (auto& [name, value] : request_.headers) headers_ = curl_slist_append(headers_, (name + ": " + value).c_str());

    std::string body = request_.body;
    for (auto& [name, value] : request_.form)
        body += (body.empty() ? "" : "&") + urlEncoded(name) + "=" + urlEncoded(value);
    if (!request_.files.empty()) {
        addFiles();
    } else if (!body.empty()) {
        if (body.size() <= request_.packedUpTo) {
            body = packed(body);
            headers_ = curl_slist_append(headers_, "Content-Encoding: deflate");
        }
        set(CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(body.size()));
        set(CURLOPT_COPYPOSTFIELDS, body.c_str());
    } else {
        set(CURLOPT_FOLLOWLOCATION, 1L);
    }
    set(CURLOPT_HTTPHEADER, headers_);
    if (!request_.method.empty()) set(CURLOPT_CUSTOMREQUEST, request_.method.c_str());
}

void CurlExchange::addFiles() {
    parts_ = curl_mime_init(handle_);
    for (auto& [name, value] : request_.form) {
        curl_mimepart* part = curl_mime_addpart(parts_);
        curl_mime_name(part, name.c_str());
        curl_mime_data(part, value.data(), value.size());
    }
    for (auto& [name, file] : request_.files) {
        curl_mimepart* part = curl_mime_addpart(parts_);
        curl_mime_name(part, name.c_str());
        curl_mime_filedata(part, file.c_str());
    }
    set(CURLOPT_MIMEPOST, parts_);
}

size_t CurlExchange::takeHeader(char* line, size_t, size_t length, void* self) {
    Response& response = static_cast<CurlExchange*>(self)->response_;
    std::string_view text(line, length);
    size_t colon = text.find(':');
    if (text.starts_with("HTTP/"))
        response.headers.clear(); // those before belong to a redirect
    else if (colon != std::string_view::npos)
        response.headers.emplace_back(text.substr(0, colon), trimmed(text.substr(colon + 1)));
    return length;
}

size_t CurlExchange::takeBody(char* bytes, size_t, size_t count, void* self) {
    auto& exchange = *static_cast<CurlExchange*>(self);
    if (exchange.file_.is_open()) return exchange.file_.write(bytes, std::streamsize(count)) ? count : 0;
    constexpr size_t largest = 64 << 20; // whoever sends more than fits into memory is at fault
    std::string& body = exchange.response_.body;
    if (body.size() + count > largest) return 0;
    body.append(bytes, count);
    return count;
}

int CurlExchange::takeProgress(void* self, curl_off_t all, curl_off_t received, curl_off_t, curl_off_t) {
    Exchange& exchange = *static_cast<CurlExchange*>(self)->exchange_;
    exchange.progress = all > 0 ? float(received) / float(all) : 0;
    return exchange.cancelled; // and curl ends it
}

static Response::Fault faultOf(CURLcode result) {
    switch (result) {
    case CURLE_OK: return Response::Fault::None;
    case CURLE_COULDNT_RESOLVE_PROXY:
    case CURLE_COULDNT_RESOLVE_HOST:
    case CURLE_COULDNT_CONNECT:
    case CURLE_SSL_CONNECT_ERROR:
    case CURLE_GOT_NOTHING:
    case CURLE_PARTIAL_FILE:
    case CURLE_SEND_ERROR:
    case CURLE_RECV_ERROR: return Response::Fault::Unreachable;
    case CURLE_OPERATION_TIMEDOUT: return Response::Fault::TooSlow;
    case CURLE_PEER_FAILED_VERIFICATION: return Response::Fault::Untrusted;
    default: return Response::Fault::Failed;
    }
}

void CurlExchange::keepFile() {
    file_.close();
    if (!response_.good()) return;
    std::error_code problem;
    if (file_) std::filesystem::rename(unfinished_, request_.saveTo, problem);
    if (!file_ || problem) {
        response_.fault = Response::Fault::Failed;
        response_.problem = "can't write " + request_.saveTo.string();
    }
}

void CurlExchange::finish(CURLcode result) {
    long status = 0;
    curl_easy_getinfo(handle_, CURLINFO_RESPONSE_CODE, &status);
    response_.status = int(status);
    response_.fault = faultOf(result);
    if (result != CURLE_OK) response_.problem = request_.address + ": " + curl_easy_strerror(result);
    if (!request_.saveTo.empty()) keepFile();
    deliver(std::move(exchange_));
}

} // namespace engine
